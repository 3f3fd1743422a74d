/*
 * Shows a text cut to a few lines and offers a toggle when the whole is longer. An invisible
 * unfolded copy is laid out, its height divided by the line height gives the line count, and that
 * count decides whether the toggle appears.
 */
import { useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';

import { ParsedContentText } from './ParsedContentText';
import { Text } from './Text';

export interface ViewMoreTextProps {
  content?: string | null;
  /** The lines shown while folded. */
  numberOfLines?: number;
  styleText?: StyleProp<TextStyle>;
  /** Makes links, hashtags, mentions and phone numbers pressable. */
  parsedText?: boolean;
  onHashtagPress?: (hashtag: string) => void;
}

const LINE_HEIGHT_PX = 22;

/** A text folded to a few lines, with a control to unfold it if it is longer. */
export function ViewMoreText({ content, numberOfLines = 4, styleText, parsedText, onHashtagPress }: ViewMoreTextProps) {
  const [isFolded, setFolded] = useState(true);
  // The content is kept beside its height so that new content no longer matches, which mounts the
  // copy again for a fresh measurement.
  const [measured, setMeasured] = useState<{ content: typeof content; height: number }>();

  // Flattened so that a caller's lineHeight is used both for drawing and for the division below.
  const style = StyleSheet.flatten([styles.text, styleText]);
  // Rounding absorbs fractions in the layout. With the defaults, 110 / 22 gives 5 lines and shows
  // the toggle, while 88 / 22 gives 4 and does not. Before the first measurement the count is 0.
  const lineCount = Math.round((measured?.height ?? 0) / (style.lineHeight ?? LINE_HEIGHT_PX));

  // The visible text and the copy share this function so that they wrap alike.
  const renderText = (lines?: number) =>
    parsedText ? (
      <ParsedContentText content={content} numberOfLines={lines} textStyle={style} onHashtagPress={onHashtagPress} />
    ) : (
      <Text numberOfLines={lines} style={style}>
        {content}
      </Text>
    );

  // The browser has no `onTextLayout`, so an invisible unfolded copy is measured.
  const onCopyLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setMeasured({ content, height: layout.height });

  return content ? (
    <View>
      {renderText(isFolded ? numberOfLines : undefined)}
      {measured?.content !== content && (
        <View aria-hidden style={styles.copy}>
          <View onLayout={onCopyLayout}>{renderText()}</View>
        </View>
      )}
      {lineCount > numberOfLines && (
        <TouchableDebounce noDebounce hitSlop={HitSlop} style={styles.toggle} onPress={() => setFolded(!isFolded)}>
          <Text style={styles.toggleText}>{isFolded ? ' Xem thêm' : 'Rút gọn'}</Text>
        </TouchableDebounce>
      )}
    </View>
  ) : null;
}

/**
 * Pinned left and right, the copy has the width of the visible text and wraps the same way, yet
 * takes no space and no touches.
 */
const styles = StyleSheet.create({
  text: { fontWeight: '500', lineHeight: LINE_HEIGHT_PX },
  copy: { left: 0, opacity: 0, pointerEvents: 'none', position: 'absolute', right: 0, top: 0 },
  toggle: { alignSelf: 'flex-start' },
  toggleText: { fontWeight: '700' },
});
