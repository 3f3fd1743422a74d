import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { formatMessageTime } from '@/components/messages/messageRules';
import { selfTheme } from '@/components/messages/messageStyle';
import type { ChatMessage, ChatMessageStatus } from '@/models/chat/ChatMessage';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface MessageTimeProps {
  message: ChatMessage;
  isOwn: boolean;
  style?: StyleProp<TextStyle>;
}

export function MessageTime({ message, isOwn, style }: MessageTimeProps) {
  return <Text style={[styles.time, isOwn && styles.right, style]}>{formatMessageTime(message)}</Text>;
}

export function SendingLabel({ status, color }: { status?: ChatMessageStatus; color?: string }) {
  return status === 'SENDING' ? (
    <Text style={[styles.sending, styles.right, !!color && { color }]}>Đang gửi...</Text>
  ) : null;
}

/** Stands to the left of an own message that the server refused. */
export function ErrorMessage({ onRetry }: { onRetry?: () => void }) {
  return (
    <TouchableDebounce accessibilityLabel="Lỗi, gửi lại" hitSlop={HitSlop} style={styles.error} onPress={onRetry}>
      <Text style={styles.errorText}>Lỗi</Text>
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  time: { color: selfTheme.tertiaryColor, fontSize: FSize.S12, marginTop: AppSpaces.S8 },
  sending: { color: selfTheme.tertiaryColor, fontSize: FSize.S12, fontWeight: '600', marginTop: AppSpaces.S4 },
  right: { textAlign: 'right' },
  error: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: AppColors.white,
    borderColor: AppColors.error,
    borderRadius: AppSpaces.S15,
    borderWidth: 1,
    height: 29,
    justifyContent: 'center',
    marginHorizontal: 7,
    width: 29,
  },
  errorText: { color: AppColors.error, fontSize: FSize.S10, fontWeight: '700' },
});
