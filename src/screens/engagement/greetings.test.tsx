import { screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { ApiError } from '@/models/ApiError';
import { createInviteLink, getInviteLinkInfoApi, submitInviteStatus } from '@/services/event/eventApis';
import { getAppRemoteConfigApi } from '@/services/remoteConfig/remoteConfigApis';
import {
  alerts,
  backend,
  coverScreen,
  goBack,
  lastAlert,
  openedScreens,
  press,
  renderScreen,
  setState,
  success,
  toasts,
  typeText,
  wait,
} from '@/testing';

import { EventCard } from './EventCard/EventCard';
import { Tet2021 } from './Tet2021/Tet2021';
import { Tet2021ViewGift } from './Tet2021ViewGift/Tet2021ViewGift';

beforeEach(() => {
  const locale = { id: 1, isVerified: true, current: true };
  setState({ MyProfile: { locales: [locale] as never } });
});

describe('the composer', () => {
  test('keeps the greeting within what the card holds, and after a failure', async () => {
    backend.on(getAppRemoteConfigApi, success({ arrayData: [{ id: 4 }, { id: 5 }] }));
    await renderScreen(<Tet2021 />);
    await press('Chia sẻ nhận quà');
    expect(toasts()).toContain('Vui lòng nhập nội dung');

    const input = screen.getByLabelText('Lời chúc');
    typeText(input, 'x'.repeat(101));
    expect(input).toHaveDisplayValue('x'.repeat(100));
    typeText(input, 'a\nb\nc\nd\ne');
    typeText(input, 'a\nb\nc\nd\ne\nf');
    expect(toasts()).toContain('Lời chúc chỉ dài tối đa 5 dòng');
    await press('Chia sẻ nhận quà');
    await backend.lastCall(createInviteLink).reply(success({ link: '' }));
    expect(lastAlert()).toEqual(['Lỗi', 'Xảy ra lỗi. Vui lòng thử lại']);

    await press('Thiệp 2');
    await press('Chia sẻ nhận quà');
    await backend.lastCall(createInviteLink).reply(new ApiError(601, 'Mất mạng'));
    expect(lastAlert()).toEqual(['Lỗi', 'Mất mạng']);
    expect(backend.calls(createInviteLink).map(({ body }) => body)).toMatchObject([
      { data: { idTheme: 4, text: 'a\nb\nc\nd\ne' } },
      { data: { idTheme: 5, text: 'a\nb\nc\nd\ne' } },
    ]);
  });

  test('says nothing about a link that is ready after its writer has left, only about a failure', async () => {
    backend.on(getAppRemoteConfigApi, success({ arrayData: [{ id: 4 }] }));
    await renderScreen(<Tet2021 />);
    typeText('Lời chúc', 'Chúc mừng');
    for (const reply of [success({ link: 'https://a.vn/event?id=1' }), new ApiError(601, 'Mất mạng')]) {
      await press('Chia sẻ nhận quà');
      await coverScreen();
      await backend.lastCall(createInviteLink).reply(reply);
      await goBack();
    }
    expect([toasts(), alerts()]).toEqual([['Tạo thiệp: Mất mạng'], []]);
  });

  test('offers a retry and a way back when there is no campaign', async () => {
    backend.on(getAppRemoteConfigApi, success());
    await renderScreen(<Tet2021 />);
    backend.on(getAppRemoteConfigApi, success('{"primaryColor":"red"}'));
    await press('Thử lại');
    expect(screen.getByLabelText('Lời chúc')).toBeOnTheScreen();
    expect(screen.getByLabelText('Quay lại')).toBeOnTheScreen();
  });
});

test('a received greeting can be read without the campaign', async () => {
  backend.on(getAppRemoteConfigApi, new ApiError(601));
  const data = { idTheme: 4, text: 'Chúc mừng', sendFrom: { fullname: 'Lan' } };
  await renderScreen(<Tet2021ViewGift />, { name: 'Tet2021ViewGift', params: { id: 'abc', data } });
  expect(screen.getByText('Chúc mừng')).toBeOnTheScreen();
  expect(backend.lastCall(submitInviteStatus).body).toEqual({ inviteId: 'abc', status: true });
});

describe('the event card', () => {
  const open = () => renderScreen(<EventCard />, { name: 'EventCard', params: { id: 'abc' } });
  const statuses = () => backend.calls(submitInviteStatus).map(({ body }) => body.status);

  beforeEach(() => {
    backend.on(getInviteLinkInfoApi, success({ idTheme: 4, text: 'Chúc mừng' }));
    backend.on(submitInviteStatus, success());
    backend.on(getAppRemoteConfigApi, success({ imageUrl: 'https://a.vn/1.png', button: { text: 'Mở' } }));
  });

  test('declines when it is closed, unless the greeting was opened', async () => {
    jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
    await open();
    await press('Mở');
    expect(openedScreens()).toEqual([['Tet2021ViewGift', { id: 'abc', data: { idTheme: 4, text: 'Chúc mừng' } }]]);
    await goBack();
    await press('Đóng');
    expect(statuses()).toEqual([]);

    await open();
    await press('Đóng');
    expect(statuses()).toEqual([false]);
  });

  test('can be loaded again after its picture failed', async () => {
    jest.spyOn(Image, 'prefetch').mockResolvedValueOnce(false).mockResolvedValue(true);
    await open();
    expect(screen.getByText('Xảy ra lỗi tải dữ liệu')).toBeOnTheScreen();
    await press('Tải lại');
    await wait(0);
    expect(screen.getByText('Mở')).toBeOnTheScreen();
  });
});
