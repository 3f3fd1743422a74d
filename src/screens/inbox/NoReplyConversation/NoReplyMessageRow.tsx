import { StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Avatar, Text } from '@/components/DesignKit';
import { MessageDateSeparator } from '@/components/messages/MessageDateSeparator';
import { formatMessageTime, type MessageProps } from '@/components/messages/messageRules';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export function NoReplyMessageRow({ message, previousMessage }: MessageProps) {
  if (!message.text) {
    return null;
  }
  return (
    <>
      <MessageDateSeparator message={message} previousMessage={previousMessage} />
      <View style={styles.row}>
        <Avatar size="small" source={ImagesPNG.logo} />
        <View style={styles.bubble}>
          <Text style={styles.text}>{message.text}</Text>
        </View>
        <Text style={styles.time}>{formatMessageTime(message)}</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-end', flexDirection: 'row', gap: AppSpaces.S8, paddingBottom: AppSpaces.S8 },
  bubble: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    flexShrink: 1,
    padding: AppSpaces.S12,
  },
  text: { fontSize: FSize.S16, fontWeight: '500' },
  time: { color: AppColors.tertiary_grey, flexShrink: 0, fontSize: FSize.S10 },
});
