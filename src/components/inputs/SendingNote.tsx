import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '@/components/text/Text';
import { useDebounce } from '@/hooks/timing/useDebounce';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

const QUICK_RESPONSE_MS = 500;

interface SendingNoteProps {
  texts: string[];
  style?: StyleProp<ViewStyle>;
}

/** Shows what a field is sending, but not until it takes a while: whatever is above the field moves up for it. */
export function SendingNote({ texts, style }: SendingNoteProps) {
  const isSending = texts.length > 0;
  const isSlow = useDebounce(isSending, QUICK_RESPONSE_MS);
  return isSending && isSlow ? (
    <View style={[styles.note, style]}>
      {texts.map((text, index) => (
        <Text key={index} numberOfLines={1} style={styles.text}>
          {text.trim() ? `Đang gửi: ${text}` : 'Đang gửi...'}
        </Text>
      ))}
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  note: { gap: AppSpaces.S4 },
  text: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
