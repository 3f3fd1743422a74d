import { emitter } from '@/utils/emitter';
import { NAVIGATION_ACTIONS, NavigationServices } from '@/utils/NavigationServices';

import { dynamicLinkHelper } from './dynamicLinkHelper';

const { NAVIGATE } = NAVIGATION_ACTIONS;

const item = (id: string) => [
  NAVIGATE,
  'ProductDetail',
  { productId: id, productLitleInfo: { id, imageUrl: '', productName: '' } },
];

let commands: unknown[][];
emitter.on(NAVIGATE, (...args) => commands.push([NAVIGATE, ...args.filter(arg => arg !== undefined)]));

beforeEach(() => {
  commands = [];
  NavigationServices.setContainer({ getCurrentRoute: () => ({ name: 'HomeTab' }), getRootState: () => undefined });
});

const giamGia = 'https://morvani.example/ads?id=12&name=Gi%E1%BA%A3m+gi%C3%A1';

test.each<[string | undefined, ...unknown[][]]>([
  ['morvani://app/gotoScreen?id=Help', [NAVIGATE, 'Help']],
  ['https://morvani.example/gotoScreen?name=Help'],
  ['morvani://app/gotoScreen?id=Maintaining'],
  ['morvani://app/inviteFriend?code=LAN42', [NAVIGATE, 'EnterFriendCode', { code: 'LAN42' }]],
  [giamGia, [NAVIGATE, 'PickGroupProduct', { id: '12', advertisingName: 'Giảm giá', dynamicLink: giamGia }]],
  [
    'morvani://ads',
    [NAVIGATE, 'PickGroupProduct', { id: -1, advertisingName: 'Nhóm Mặt Hàng', dynamicLink: 'https://ads' }],
  ],
  [
    'https://a.vn/ads?name=100%&id=1=2&id=3=4',
    [
      NAVIGATE,
      'PickGroupProduct',
      { id: '3', advertisingName: '100%', dynamicLink: 'https://a.vn/ads?name=100%&id=1=2&id=3=4' },
    ],
  ],
  ['https://a.vn/conversation?id=4', [NAVIGATE, 'Chat', { inboxId: '4' }]],
  ['https://a.vn/forumgroup?id=5', [NAVIGATE, 'GroupDetail', { groupId: '5' }]],
  ['https://a.vn/forumthread', [NAVIGATE, 'ThreadDetail', { id: -1 }]],
  ['https://a.vn/event?id=6', [NAVIGATE, 'EventCard', { id: '6' }]],
  ['https://a.vn/event?id='],
  ['https://morvani.example/product/sofa-7?from=zalo', item('sofa-7')],
  ['morvani://product/7', item('7')],
  ['https://morvani.example/product/?id=7'],
  ['https://a.vn/community/42/', [NAVIGATE, 'ThreadDetail', { id: 42 }]],
  ['https://a.vn/community/42?x=1', [NAVIGATE, 'ThreadDetail', { id: 42 }]],
  ['https://a.vn/community/'],
  ['https://a.vn/community/rules/gotoScreen?id=Help'],
  ['https://a.vn/gotoScreen/?id=Help'],
  ['https://a.vn/constructor?id=Help'],
  [''],
  [undefined],
])('routes %s and calls done once', (link, ...expected) => {
  const done = jest.fn();
  dynamicLinkHelper(link, done);
  expect(commands).toEqual(expected);
  expect(done).toHaveBeenCalledTimes(1);
});

test('calls done even if navigation throws', () => {
  jest.spyOn(console, 'log').mockImplementation();
  const fail = () => {
    throw new Error('No such screen');
  };
  emitter.on(NAVIGATE, fail);
  const done = jest.fn();
  dynamicLinkHelper('https://a.vn/gotoScreen?id=Help', done);
  emitter.off(NAVIGATE, fail);
  expect(done).toHaveBeenCalledTimes(1);
});
