import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CONTENT_HEIGHT_TITLE } from './SheetTitleBar';

export const HANDLE_STRIP = 26;

/** The height of a sheet with a title bar over `content`, at most a share of the window. */
export function useSheetHeight(content: number, maxShare = 1): number {
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return Math.min(content + HANDLE_STRIP + CONTENT_HEIGHT_TITLE + bottom, window.height * maxShare);
}
