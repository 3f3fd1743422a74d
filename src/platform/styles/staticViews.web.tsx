// One element each, without the hooks for touches and layout that View and Text run in a browser.
import type { CSSProperties } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';

import type { StaticTextProps, StaticViewProps } from './staticViews';

/** In the browser `StyleSheet` is also the function that turns styles into classes. */
const toCss = StyleSheet as unknown as (styles: unknown[]) => [className: string, inline: CSSProperties | null];

export function StaticView({ style, children }: StaticViewProps) {
  const [className, inline] = toCss([styles.view, style]);
  return (
    <div className={className} style={inline ?? undefined}>
      {children}
    </div>
  );
}

/** One line, cut with an ellipsis where `numberOfLines` is set. */
export function StaticText({ style, numberOfLines, children }: StaticTextProps) {
  const [className, inline] = toCss([styles.text, !!numberOfLines && styles.ellipsis, style]);
  return (
    <div className={className} style={inline ?? undefined}>
      {children}
    </div>
  );
}

const styles = StyleSheet.create({
  view: {
    borderStyle: 'solid',
    borderWidth: 0,
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    position: 'relative',
  },
  // A button would centre its text.
  text: { textAlign: 'left', whiteSpace: 'pre' } as TextStyle,
  ellipsis: {
    maxWidth: '100%',
    minWidth: 0,
    overflow: 'clip',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
  } as unknown as TextStyle,
});
