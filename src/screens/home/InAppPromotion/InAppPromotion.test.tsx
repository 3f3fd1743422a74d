import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  useIsFocused,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { usePromotionPopup } from '@/app/MainTabbar/usePromotionPopup';
import { useNavigationCommands } from '@/app/navigationCommands';
import { pass } from '@/components/screenForTests';
import type { PromotionPopup } from '@/models/Promotion';
import { closePromotionInAppService, getPromotionInAppService } from '@/services/promotion/promotionServices';
import { SavePromotionPopupAction } from '@/state/DynamicLinkReducer/actions';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { GetPromotionRequestAction } from '@/state/promotion/actions';
import { rootSaga } from '@/state/rootSaga';
import { effectRunner, store } from '@/state/store';
import { logEvent } from '@/utils/analytics';

import { InAppPromotion } from './InAppPromotion';

jest.mock('@/services/restClient', () => ({
  ...jest.requireActual('@/services/restClient'),
  apiRequest: () => new Promise(() => {}),
}));
jest.mock('@/services/promotion/promotionServices');
jest.mock('@/utils/analytics');

const container = createNavigationContainerRef<ParamListBase>();
const Stack = createNativeStackNavigator();
const Nothing = () => null;

function Tabs() {
  usePromotionPopup(useIsFocused());
  return null;
}

function Root() {
  useNavigationCommands(container);
  return (
    <Provider store={store}>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="Tabs" component={Tabs} />
          <Stack.Screen name="InAppPromotion" component={InAppPromotion} />
          <Stack.Screen name="Chat" component={Nothing} />
          <Stack.Screen name="OnboardReviewApp" component={Nothing} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
}

const routes = () => container.getRootState()!.routes.map(({ name }) => name);
const dispatch = (action: { type: string }) => act(async () => void store.dispatch(action));
const offer = (action = 'MY_PROFILE'): PromotionPopup => ({ button: { title: 'Nhận', payload: { action } } });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const accepts = () => jest.mocked(closePromotionInAppService).mock.calls.map(([{ accept }]) => accept);

beforeAll(() => void effectRunner.run(rootSaga));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  render(<Root />);
});
afterEach(() => jest.useRealTimers());

test.each<[string, PromotionPopup, () => void, boolean, string[]]>([
  ['the button without a payload', {}, () => press('Đóng'), true, ['inapp_promo_close']],
  ['the icon', offer('MORVANI_RATE'), () => press('Bỏ qua'), false, ['inapp_promo_close']],
  ['the way back', offer('MORVANI_RATE'), () => act(() => container.goBack()), false, []],
])('%s closes the popup for good', async (_, popup, leave, accept, events) => {
  await dispatch(SavePromotionPopupAction(popup));
  leave();
  await pass(2000);
  expect(routes()).toEqual(['Tabs']);
  expect(accepts()).toEqual([accept]);
  expect(jest.mocked(logEvent).mock.calls.map(([{ name }]) => name)).toEqual(events);

  await dispatch(SavePromotionPopupAction(popup));
  expect(routes()).toEqual(['Tabs', 'InAppPromotion']);
});

test('the button acts once, on the popup that is seen, and closes nothing but the popup', async () => {
  await dispatch(SavePromotionPopupAction(offer('MORVANI_RATE')));
  await dispatch(SavePromotionPopupAction({}));
  press('Nhận');
  press('Bỏ qua');
  await pass(100);
  act(() => container.navigate('Chat'));
  await pass(1000);
  expect(routes()).toEqual(['Tabs', 'Chat', 'OnboardReviewApp']);
  expect(accepts()).toEqual([true]);
  expect(jest.mocked(logEvent).mock.calls).toEqual([
    [{ name: 'inapp_promo_action_button', params: { type: 'MORVANI_RATE' } }],
  ]);
});

test('a boost shows in the profile, also when its popup is just closed', async () => {
  await dispatch(SavePromotionPopupAction(offer('RECEIVE_BOOST')));
  const dispatched = jest.spyOn(store, 'dispatch');
  press('Bỏ qua');
  await pass(1000);
  expect(dispatched).toHaveBeenCalledWith(ProfileRequestAction());
});

test('a burst of requests loads once; the popup waits for the tabs, whatever later loads bring', async () => {
  const load = jest.mocked(getPromotionInAppService);
  load.mockResolvedValueOnce({ responseCode: 200, data: offer() });
  act(() => container.navigate('Chat'));
  for (const ms of [500, 500, 1999]) {
    await dispatch(GetPromotionRequestAction());
    await pass(ms);
  }
  expect(load).not.toHaveBeenCalled();
  await pass(5000);
  expect([load.mock.calls.length, routes()]).toEqual([1, ['Tabs', 'Chat']]);

  load.mockResolvedValueOnce({ responseCode: 200 });
  await dispatch(GetPromotionRequestAction());
  await pass(2000);
  await act(async () => container.goBack());
  expect(screen.getByText('Nhận')).toBeOnTheScreen();
});

test('an answer that was on its way when the popup closed does not bring it back', async () => {
  const late = () => new Promise<never>(resolve => setTimeout(resolve, 1000, { data: offer() }));
  jest.mocked(getPromotionInAppService).mockImplementationOnce(late);
  await dispatch(SavePromotionPopupAction(offer()));
  await dispatch(GetPromotionRequestAction());
  await pass(2100);
  press('Bỏ qua');
  await pass(100);
  await pass(2000);
  expect(routes()).toEqual(['Tabs']);
});
