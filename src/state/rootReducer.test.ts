import { LoginSuccessAction } from '@/state/Login/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { slices } from '@/state/rootReducer';
import { SignUpSuccessAction } from '@/state/SignUp/actions';

/** The slices that hold nothing of the user. Every other one, also a new one, must forget him. */
const SHARED = [
  'AppConfigReducer',
  'Bulletin',
  'CategoryList',
  'EventsReducer',
  'FilterModalState',
  'ForumHelper',
  'HistorySearchKeyState',
  'HomePlaces',
  'ToursGuide',
  'whatNewReducer',
];

/** What stays after a sign-out, and what a guest keeps besides when he signs in. */
const KEPT: Record<string, [string[], string[]]> = {
  AppAudioConfig: [[], ['detailAutoPlay']],
  AuthPersistent: [['endingToken'], []],
  ChatReducer: [[], ['sharePhoneToolTipsStatus']],
  DynamicLinkReducer: [['dataDynamicLink'], []],
  MyProfile: [[], ['usingLocaleMode', 'currentLocaleTemp', 'locales']],
  postProduct: [[], ['infoDescriptionPost', 'imagesPostCatch', 'unansweredPost', 'timedOutAt']],
  TooltipManagement: [['placeBidTip', 'biddingHelpAllTip', 'boostSellHelpAllTip', 'guidePost'], []],
};

const OF_LAN = ['Lan'];
const FIELDS = ['anything', ...Object.values(KEPT).flat(2)];

test.each(Object.entries(slices))('%s belongs to one person', (name, { reducer }) => {
  const initial = reducer(undefined, { type: '' });
  const state = { ...initial, ...Object.fromEntries(FIELDS.map(field => [field, OF_LAN])) };
  const keptAfter = (action: { type: string }) => {
    const next: Record<string, unknown> = { ...(reducer as (...args: unknown[]) => object)(state, action) };
    return FIELDS.filter(field => next[field] === OF_LAN);
  };

  const [stays, guestKeeps] = KEPT[name] ?? [[], []];
  const isShared = SHARED.includes(name);
  expect(keptAfter(SignOutSuccessAction())).toEqual(isShared ? FIELDS : stays);
  expect(keptAfter(LoginSuccessAction({ token: 'of Minh' }))).toEqual(isShared ? FIELDS : [...stays, ...guestKeeps]);
  expect(keptAfter(SignUpSuccessAction({ token: 'of Lan' }, 'phoneNumber'))).toEqual(FIELDS);
});
