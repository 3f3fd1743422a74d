/*
 * Keeps the screen below drawn, so that it can show behind the backdrop of `FormSheet`.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

export const formSheetOptions: NativeStackNavigationOptions = { presentation: 'transparentModal' };
