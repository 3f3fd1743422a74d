import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CONTENT_HEIGHT_TITLE } from './SheetTitleBar';

export const HANDLE_AREA_HEIGHT_PX = 26;

/** The height of a sheet with a title bar above `content`, capped at `maxShare` of the window height. */
export function useSheetHeight(content: number, maxShare = 1): number {
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  return Math.min(content + HANDLE_AREA_HEIGHT_PX + CONTENT_HEIGHT_TITLE + bottom, window.height * maxShare);
}
