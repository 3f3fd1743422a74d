import { setStringAsync } from 'expo-clipboard';
import { memo, useMemo } from 'react';
import { Linking, type StyleProp, StyleSheet, Text as Run, type TextStyle } from 'react-native';

import { openLinkInappBrowser, toWebAddress } from '@/flows/links/openLinks';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';
import { openIfPossible } from '@/utils/functional/openIfPossible';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { type ContentPart, parseContent } from './parseContent';
import { Text } from './Text';
import { TextLink } from './TextLink';
import { useTextPress } from './useTextPress';

export interface ParsedContentTextProps {
  content?: string | null;
  /** False hands web addresses to the system's browser. */
  openInapp?: boolean;
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  textMetionStyle?: StyleProp<TextStyle>;
  phoneStyle?: StyleProp<TextStyle>;
  onHashtagPress?: (hashtag: string) => void;
  /** Takes the place of opening the person's profile. */
  onClickMention?: (markup: string) => void;
}

/** What somebody wrote, with its hashtags, addresses, mentions and phone numbers to press. A long press copies it. */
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
}: ParsedContentTextProps) {
  const parts = useMemo(() => parseContent(content ?? ''), [content]);
  const copy = () => copyContent(content!);
  const press = useTextPress({ onLongPress: copy });
  if (!content) {
    return null;
  }

  const looks = {
    text: undefined,
    hashtag: styles.hashtag,
    address: [styles.address, linkStyle],
    mention: [styles.mention, textMetionStyle],
    phone: [styles.phone, phoneStyle],
  };

  const actionOf = ({ kind, text, userId }: ContentPart): (() => unknown) | undefined => {
    switch (kind) {
      case 'hashtag':
        return onHashtagPress && (() => onHashtagPress(text));
      case 'address':
        return () => (openInapp ? openLinkInappBrowser(text) : openBySystem(text));
      case 'mention':
        return onClickMention ? () => onClickMention(text) : toProfile(Number(userId));
      case 'phone':
        return () => dial(text);
    }
  };

  const draw = (part: ContentPart, index: number) => {
    const words = part.name ?? part.text;
    const action = actionOf(part);
    return action ? (
      <TextLink key={index} style={looks[part.kind]} onPress={action} onLongPress={copy}>
        {words}
      </TextLink>
    ) : (
      <Run key={index} style={looks[part.kind]}>
        {words}
      </Run>
    );
  };

  return (
    <Text
      accessibilityRole="text"
      numberOfLines={numberOfLines}
      style={[styles.text, textStyle]}
      // iOS would flash the whole text at each touch.
      suppressHighlighting
      {...press}
    >
      {parts.length > 1 || parts[0]!.kind !== 'text' ? parts.map(draw) : content}
    </Text>
  );
});

async function copyContent(content: string): Promise<void> {
  if (await setStringAsync(content)) {
    showToastEx('Đã sao chép nội dung!', { duration: 'long' });
  }
}

const openBySystem = (address: string) => Linking.openURL(toWebAddress(address)).catch(() => undefined);

const toProfile = (userId: number) =>
  userId ? () => NavigationServices.navigate('PublicProfile', { userId }) : undefined;

async function dial(phone: string): Promise<void> {
  // Some phones refuse only when asked to dial.
  const isDialled = await openIfPossible(`tel:${phone.replace(/[ .-]/g, '')}`).catch(() => false);
  if (!isDialled) {
    showToastEx('Morvani không hỗ trợ số điện thoại này.');
  }
}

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
