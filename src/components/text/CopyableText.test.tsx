/*
 * Checks that a long press hands the clipboard the text with its spaces and asterisks, in plain
 * and markdown mode.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';

import { toasts, wait } from '@/testing';

import { CopyableText } from './CopyableText';

jest.mock('expo-clipboard');

// The clipboard mock must resolve to true, since the component shows its toast only then.
test.each([false, true])('a long press copies the text as it was given (markdown: %s)', async useMarkDown => {
  jest.mocked(setStringAsync).mockResolvedValue(true);
  render(<CopyableText contentText=" Gọi **Lan** " useMarkDown={useMarkDown} />);
  fireEvent(screen.getByText(useMarkDown ? 'Gọi Lan' : 'Gọi **Lan**'), 'longPress');
  await wait();
  expect(setStringAsync).toHaveBeenCalledWith(' Gọi **Lan** ');
  expect(toasts()).toEqual(['Đã sao chép!']);
});
