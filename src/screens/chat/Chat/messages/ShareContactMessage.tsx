import { Linking, Platform, StyleSheet } from 'react-native';

import { Text } from '@/components/DesignKit';
import { isSentBy, type MessageProps } from '@/components/messages/messageRules';
import { CopyableText } from '@/components/text/CopyableText';
import type { ShareContactDetail } from '@/models/chat/cardDetails';
import { AppSpaces } from '@/theme/sizes';
import { formatNumberPhone } from '@/utils/formatting';
import { openMessagingApp, toDialString } from '@/utils/functional/phoneLinks';

import { bubbleTextStyle, MessageBubble } from '../../parts/MessageBubble';
import { useChat } from '../ChatContext';

import { ContactButtons } from './ContactButtons';

export function ShareContactMessage({ message, previousMessage }: MessageProps<ShareContactDetail>) {
  const { selfInfo } = useChat();
  const { message: text, phoneNumber } = message.detail ?? {};
  const isOwn = isSentBy(message, selfInfo.id);
  return (
    <MessageBubble message={message} previousMessage={previousMessage} isOwn={isOwn}>
      <CopyableText useMarkDown contentText={text} markDownStyle={{ text: bubbleTextStyle }} />
      {!!phoneNumber && <Text style={styles.number}>{formatNumberPhone(phoneNumber)}</Text>}
      {!!phoneNumber && !isOwn && (
        <ContactButtons
          callIcon="call"
          height="32"
          style={styles.buttons}
          onCall={() => Linking.openURL(`tel:${toDialString(phoneNumber)}`).catch(() => undefined)}
          onSms={() => openMessagingApp(phoneNumber, Platform.OS === 'ios' ? '&body=' : '?body=')}
        />
      )}
    </MessageBubble>
  );
}

const styles = StyleSheet.create({
  number: { fontWeight: '700', marginTop: AppSpaces.S4 },
  buttons: { gap: AppSpaces.S6, marginTop: AppSpaces.S16 },
});
