/*
 * Shows user text with its recognised parts pressable. parseContent splits the content,
 * getPressHandler picks an action by the kind of part, and renderPart makes a TextLink where there
 * is an action and a plain Span where there is none. All parts sit in one outer Text, whose own
 * handlers cover the words between links. The same onLongPress goes to the links and the outer
 * text, so a long press does the same on either.
 */
import { setStringAsync } from 'expo-clipboard';
import { memo, useMemo } from 'react';
import { Linking, type StyleProp, StyleSheet, Text as Span, type TextStyle } from 'react-native';

import { openLinkInappBrowser, toWebAddress } from '@/flows/links/openLinks';
import { takePress } from '@/platform/gestures/takePress';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';
import { dial } from '@/utils/functional/phoneLinks';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { type ContentPart, parseContent } from './parseContent';
import { Text } from './Text';
import { TextLink } from './TextLink';
import { useTextPress } from './useTextPress';

export interface ParsedContentTextProps {
  content?: string | null;
  /** false opens URLs in the system browser. */
  openInapp?: boolean;
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  textMetionStyle?: StyleProp<TextStyle>;
  phoneStyle?: StyleProp<TextStyle>;
  onHashtagPress?: (hashtag: string) => void;
  /** Overrides the default of opening the user's profile. */
  onClickMention?: (markup: string) => void;
  /** For a text in a pressable row, which would otherwise not notice a press on the text. */
  onPress?: () => void;
  /** Overrides the default of copying the text. */
  onLongPress?: () => void;
}

/** User-written text with pressable hashtags, URLs, mentions and phone numbers. A long press copies it. */
export const ParsedContentText = memo(function ParsedContentText({
  content,
  openInapp = true,
  numberOfLines,
  textStyle,
  linkStyle,
  textMetionStyle,
  phoneStyle,
  onHashtagPress,
  onClickMention,
  onPress,
  onLongPress = () => void copyContent(content!),
}: ParsedContentTextProps) {
  // This hook and the next must stay above the early return, because React needs the same hooks in
  // every render. Null content is parsed as an empty string.
  const parts = useMemo(() => parseContent(content ?? ''), [content]);
  // Without an onPress, undefined is passed on rather than a handler that does nothing.
  const press = useTextPress({ onPress: onPress && (event => takePress(event) && onPress()), onLongPress });
  // Returning here for null and empty content is also what makes `content!` in the default
  // onLongPress hold.
  if (!content) {
    return null;
  }

  const partStyles = {
    text: undefined,
    hashtag: styles.hashtag,
    address: [styles.address, linkStyle],
    mention: [styles.mention, textMetionStyle],
    phone: [styles.phone, phoneStyle],
  };

  // Undefined means that the part is not pressable, as for a hashtag without onHashtagPress. For a
  // mention, `text` is the whole markup, such as "@[Lan](42)".
  const getPressHandler = ({ kind, text, userId }: ContentPart): (() => unknown) | undefined => {
    switch (kind) {
      case 'hashtag':
        return onHashtagPress && (() => onHashtagPress(text));
      case 'address':
        return () => (openInapp ? openLinkInappBrowser(text) : openInSystemBrowser(text));
      case 'mention':
        // The caller's handler is used even for a mention without an id.
        return onClickMention ? () => onClickMention(text) : profileHandler(Number(userId));
      case 'phone':
        return () => dial(text);
    }
  };

  const renderPart = (part: ContentPart, index: number) => {
    // Mentions show their name instead of their markup. With `??`, an empty name stays empty and
    // does not fall back to the markup.
    const label = part.name ?? part.text;
    const action = getPressHandler(part);
    return action ? (
      <TextLink key={index} style={partStyles[part.kind]} onPress={action} onLongPress={onLongPress}>
        {label}
      </TextLink>
    ) : (
      <Span key={index} style={partStyles[part.kind]}>
        {label}
      </Span>
    );
  };

  // Content without any special part is passed as one string, which spares a nested Span.
  return (
    <Text
      accessibilityRole="text"
      numberOfLines={numberOfLines}
      style={[styles.text, textStyle]}
      // iOS would flash the whole text at each touch.
      suppressHighlighting
      {...press}
    >
      {parts.some(({ kind }) => kind !== 'text') ? parts.map(renderPart) : content}
    </Text>
  );
});

/**
 * The toast depends on the result, so a copy that reports false shows nothing.
 */
async function copyContent(content: string): Promise<void> {
  if (await setStringAsync(content)) {
    showToastEx('Đã sao chép nội dung!', { duration: 'long' });
  }
}

const openInSystemBrowser = (address: string) => Linking.openURL(toWebAddress(address)).catch(() => undefined);

/**
 * A missing id arrives as NaN and an empty one as 0. Both are falsy, so the mention is shown
 * without a link.
 */
const profileHandler = (userId: number) =>
  userId ? () => NavigationServices.navigate('PublicProfile', { userId }) : undefined;

const styles = StyleSheet.create({
  text: { color: AppColors.black, fontWeight: '400' },
  hashtag: { color: AppColors.primary_green },
  address: {
    color: AppColors.primary_green,
    fontSize: FSize.S14,
    fontWeight: '500',
    textDecorationLine: 'underline',
  },
  mention: { color: AppColors.black, fontSize: FSize.S14, fontWeight: '700' },
  phone: { color: AppColors.primary_green, fontSize: FSize.S14, fontWeight: '500' },
});
