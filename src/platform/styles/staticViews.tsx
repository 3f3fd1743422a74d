// For list rows: views and text without touch or layout handlers are cheaper on the web.
import type { ComponentType } from 'react';
import { Text, type TextProps, View, type ViewProps } from 'react-native';

export type StaticViewProps = Pick<ViewProps, 'children' | 'style'>;
export type StaticTextProps = Pick<TextProps, 'allowFontScaling' | 'children' | 'style'> & { numberOfLines?: 1 };

export const StaticView = View as ComponentType<StaticViewProps>;
export const StaticText = Text as ComponentType<StaticTextProps>;
