import { render, screen } from '@testing-library/react-native';

import { press, wait } from '@/testing';

import { PostingProgressModal, type PostingProgressModalProps } from './PostingProgressModal';

const handlers = { onFinished: jest.fn(), onClose: jest.fn(), onRetry: jest.fn() };
const card = (props: Partial<PostingProgressModalProps>) => (
  <PostingProgressModal isVisible imageProgressText="2/4" {...handlers} {...props} />
);

test('names each stage, and finishes once, 1500 ms after the success', async () => {
  render(card({}));
  for (const [props, text] of [
    [{ imagesStatus: 'REQUEST' }, 'Đang tải Hình ảnh (2/4) ...'],
    [{ imagesStatus: 'SUCCESS', audioStatus: 'REQUEST' }, 'Đang tải Âm thanh (0/1)...'],
    [{ audioStatus: 'SUCCESS', postStatus: 'REQUEST' }, 'Đang đăng bài...'],
    [{ postStatus: 'SUCCESS' }, 'Thành công!'],
  ] as const) {
    screen.rerender(card(props));
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.queryByRole('button')).toBeNull();
  }

  await wait(1499);
  screen.rerender(card({ postStatus: 'SUCCESS', onFinished: () => handlers.onFinished('latest') }));
  await wait(5000);
  expect(handlers.onFinished.mock.calls).toEqual([['latest']]);
});

test("a failure keeps the stage's text and offers to retry or close", async () => {
  render(card({ audioStatus: 'REQUEST' }));
  screen.rerender(card({ audioStatus: 'FAILURE' }));
  expect(screen.getByText('Đang tải Âm thanh (0/1)...')).toBeOnTheScreen();

  await press(['Đăng lại', 'Đóng']);
  expect(handlers.onRetry).toHaveBeenCalledTimes(1);
  expect(handlers.onClose).toHaveBeenCalledTimes(1);
});
