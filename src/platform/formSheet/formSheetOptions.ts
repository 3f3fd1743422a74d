import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** The route options of a screen whose root is a `FormSheet`. */
export const formSheetOptions: NativeStackNavigationOptions = {
  presentation: 'formSheet',
  sheetAllowedDetents: 'fitToContents',
  sheetCornerRadius: 32,
  sheetGrabberVisible: true,
};
