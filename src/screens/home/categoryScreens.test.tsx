import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { alert } from '@/platform/alert/alert';
import { sendFavoriteCategoriesService } from '@/services/category/categoryServices';
import { getUserStatusService } from '@/services/profile/profileServices';
import { CategoryListSuccessAction } from '@/state/CategoryList/actions';
import { ProfileStatusSuccessAction, SignOutSuccessAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { EditCateHome } from './EditCateHome/EditCateHome';
import { FollowCate } from './FollowCate/FollowCate';

jest.mock('@/platform/alert/alert');
jest.mock('@/services/category/categoryServices');
jest.mock('@/services/profile/profileServices');
jest.mock('@/utils/NavigationServices');

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef<ParamListBase>();
const send = jest.mocked(sendFavoriteCategoriesService);
const getStatus = jest.mocked(getUserStatusService);
const feedReloads = jest.fn();
emitter.on('MY_FAVOURITE_CATE_CHANGED', feedReloads);

const liking = (likeCateIds?: number[]) => ({ responseCode: 200, data: { likeCateIds } });
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const chosen = () => screen.queryAllByRole('checkbox', { checked: true }).map(cell => cell.props.accessibilityLabel);
const route = () => container.getCurrentRoute()?.name;

async function press(...names: string[]) {
  for (const name of names) {
    fireEvent.press(screen.getByLabelText(name));
    await pass(600);
  }
}

async function open(name: string, likeCateIds?: number[]) {
  if (likeCateIds) {
    store.dispatch(ProfileStatusSuccessAction({ likeCateIds }));
  }
  render(
    <Provider store={store}>
      <NavigationContainer ref={container} initialState={{ routes: [{ name: 'Home' }, { name }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home">{() => null}</Stack.Screen>
          <Stack.Screen name="EditCateHome" component={EditCateHome} />
          <Stack.Screen name="FollowCate" component={FollowCate} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await pass(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  getStatus.mockRejectedValue({ status: 601 });
  send.mockImplementation(async ({ category }) => liking(category));
  store.dispatch(SignOutSuccessAction());
  store.dispatch(
    CategoryListSuccessAction([
      { id: 1, name: 'Điện thoại' },
      { id: 3, name: 'Thời trang' },
      { id: 5, name: 'Thiết bị IT' },
    ]),
  );
});
afterEach(() => jest.useRealTimers());

describe('EditCateHome', () => {
  test.each([
    ['adds to the favourites in their order, without those that are gone', ['Thiết bị IT'], [3, 1, 5]],
    ['may be left without any', ['Thời trang', 'Điện thoại'], []],
  ])('%s', async (_, taps, category) => {
    getStatus.mockResolvedValue(liking([3, 99, 1]));
    await open('EditCateHome', [5]);
    expect(chosen()).toEqual(['Điện thoại', 'Thời trang']);

    await press(...taps, 'Lưu thay đổi');
    expect(send.mock.calls).toEqual([[{ category }]]);
    expect(store.getState().MyProfile).toMatchObject({ likeCateIds: category, locales: [] });
    expect(feedReloads).toHaveBeenCalledTimes(1);
    expect(route()).toBe('Home');
  });

  test('a late answer leaves the choice alone once a category was tapped', async () => {
    let answer = () => {};
    getStatus.mockReturnValue(new Promise(resolve => (answer = () => resolve(liking([3])))));
    await open('EditCateHome', [1]);
    await press('Thiết bị IT');
    await act(async () => answer());
    expect(chosen()).toEqual(['Điện thoại', 'Thiết bị IT']);
  });

  test.each([
    ['fails', () => Promise.reject({ status: 500 })],
    ['is answered without the list', async () => liking()],
  ])('a save that %s says so and keeps the choice', async (_, answer) => {
    send.mockImplementationOnce(answer);
    await open('EditCateHome', [1]);
    await press('Thời trang', 'Lưu thay đổi');

    expect(jest.mocked(alert).mock.calls.map(([title]) => title)).toEqual(['Có lỗi xảy ra vui lòng thử lại.']);
    expect(chosen()).toEqual(['Điện thoại', 'Thời trang']);
    expect(store.getState().MyProfile.likeCateIds).toEqual([1]);
    expect(feedReloads).not.toHaveBeenCalled();
  });

  test('favourites that never came are not wiped', async () => {
    await open('EditCateHome');
    await press('Thiết bị IT', 'Lưu thay đổi');
    expect(send).not.toHaveBeenCalled();
    expect(alert).toHaveBeenCalledTimes(1);

    getStatus.mockResolvedValue(liking([3]));
    await press('Lưu thay đổi');
    expect(send.mock.calls).toEqual([[{ category: [3, 5] }]]);
  });

  test('a slow save is sent once, and counts also when the person has left', async () => {
    let answer = () => {};
    send.mockReturnValue(new Promise(resolve => (answer = () => resolve(liking([1, 3])))));
    await open('EditCateHome', [1]);
    await press('Thời trang', 'Lưu thay đổi', 'Lưu thay đổi', 'Quay lại');
    await act(async () => container.navigate('FollowCate'));
    await act(async () => answer());

    expect(send).toHaveBeenCalledTimes(1);
    expect(feedReloads).toHaveBeenCalledTimes(1);
    expect(route()).toBe('FollowCate');
  });
});

test('FollowCate closes, then opens the search of the category that was tapped first', async () => {
  await open('FollowCate');
  fireEvent.press(screen.getByLabelText('Thời trang'));
  fireEvent.press(screen.getByLabelText('Điện thoại'));
  await pass(300);
  expect(route()).toBe('Home');
  expect(NavigationServices.navigate).not.toHaveBeenCalled();

  await pass(100);
  expect(jest.mocked(NavigationServices.navigate).mock.calls).toEqual([
    ['SearchResults', { comeFrom: 'SEARCH', categoryId: 3 }],
  ]);
});
