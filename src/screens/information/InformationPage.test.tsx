/*
 * Tests the information screens through Terms, with the web page replaced by a mock. The mock
 * captures the props it is given, so the tests can report loading or failure themselves.
 */
import { act, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { WebPageProps } from '@/platform/webPage/types';
import { press, renderScreen } from '@/testing';

import { Terms } from './Terms';

/**
 * The name must begin with "mock", or Jest refuses its use in the hoisted factory below. The arrow
 * there reads it only at render, when it is set.
 */
const mockShow = jest.fn<ReactNode, [WebPageProps]>(() => null);
jest.mock('@/platform/webPage/WebPage', () => ({ WebPage: (props: WebPageProps) => mockShow(props) }));

test('shows a spinner until the page has loaded, and the back arrow closes the screen', async () => {
  await renderScreen(<Terms />);
  const { address, onLoadingChange } = mockShow.mock.calls[0]![0];
  expect(address).toBe('http://backend.test/pages/terms');
  expect(screen.getByLabelText('Đang tải')).toBeOnTheScreen();

  act(() => onLoadingChange(false));
  expect(screen.queryByLabelText('Đang tải')).toBeNull();

  await press('Quay lại', { waitMs: 1000 });
  expect(screen.queryByText('Điều khoản và điều kiện')).toBeNull();
});

test('a page that failed can be loaded again', async () => {
  const reload = jest.fn();
  // Renders the error view straight away, as a failed page would.
  mockShow.mockImplementation(({ renderError }) => renderError?.(reload));
  await renderScreen(<Terms />);
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  await press('Tải lại');
  expect(reload).toHaveBeenCalledTimes(1);
});
