// For the inside of list rows: views and texts that take no touches and report no layout are cheaper in a browser.
import type { ComponentType } from 'react';
import { Text, type TextProps, View, type ViewProps } from 'react-native';

export type StaticViewProps = Pick<ViewProps, 'children' | 'style'>;
export type StaticTextProps = Pick<TextProps, 'allowFontScaling' | 'children' | 'style'> & { numberOfLines?: 1 };

export const StaticView = View as ComponentType<StaticViewProps>;
export const StaticText = Text as ComponentType<StaticTextProps>;
