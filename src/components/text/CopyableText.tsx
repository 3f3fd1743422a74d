import { setStringAsync } from 'expo-clipboard';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { showToastEx } from '@/utils/showToastEx';

import { Markdown, type MarkdownStyles } from './Markdown';
import { ParsedContentText } from './ParsedContentText';
import { Text } from './Text';

export interface CopyableTextProps {
  contentText?: string | null;
  useMarkDown?: boolean;
  markDownStyle?: MarkdownStyles;
  /** Makes links, mentions and phone numbers pressable. */
  useTextMarkDownEx?: boolean;
  markDownExStyle?: StyleProp<TextStyle>;
  /** Applies to plain text only, as does `numberOfLines`. */
  styleText?: StyleProp<TextStyle>;
  numberOfLines?: number;
  onPress?: () => void;
}

/** Text that a long press copies to the clipboard. */
export function CopyableText({
  contentText,
  useMarkDown,
  markDownStyle,
  useTextMarkDownEx,
  markDownExStyle,
  styleText,
  numberOfLines,
  onPress,
}: CopyableTextProps) {
  const copy = async () => {
    if (contentText && (await setStringAsync(contentText))) {
      showToastEx('Đã sao chép!', { duration: 'long' });
    }
  };
  const trimmed = contentText?.trim() ?? '';

  return (
    <TouchableDebounce
      // Screen readers read the text by itself. On iOS, an accessible parent would hide the links in it.
      accessible={!!onPress && !useMarkDown && !useTextMarkDownEx}
      activeOpacity={1}
      focusable={!!onPress}
      hitSlop={HitSlop}
      style={!onPress && styles.text}
      onPress={onPress}
      onLongPress={copy}
    >
      {useMarkDown ? (
        <Markdown styles={markDownStyle}>{trimmed}</Markdown>
      ) : useTextMarkDownEx ? (
        <ParsedContentText content={trimmed} textStyle={markDownExStyle} />
      ) : (
        <Text numberOfLines={numberOfLines} style={styleText}>
          {contentText}
        </Text>
      )}
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({ text: { cursor: 'auto' } });
