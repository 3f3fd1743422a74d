import { StyleSheet, View } from 'react-native';

import { FadeInView } from '@/components/CommonComponents';
import { Avatar, Icon, Row, Text } from '@/components/DesignKit';
import { MessageDateSeparator } from '@/components/messages/MessageDateSeparator';
import { gapAbove, isSentBy, type MessageProps } from '@/components/messages/messageRules';
import { guestTheme, selfTheme, SPACING_VALUE } from '@/components/messages/messageStyle';
import type { PhoneSharingDetail } from '@/models/chat/cardDetails';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatNumberPhone } from '@/utils/formatting';
import { dial, openMessagingApp } from '@/utils/functional/phoneLinks';

import { useChat } from '../ChatContext';

import { PhoneRequestCard } from './cards/PhoneRequestCard';
import { ContactButtons } from './ContactButtons';

/** A card while a phone number is asked for or refused, a bubble once it is shared. */
export function PhoneSharingMessage(props: MessageProps<PhoneSharingDetail>) {
  const { message } = props;
  const status = message.detail?.status;
  const isShared = status === 'SEND_PHONE_NUMBER' || status === 'SEND_PHONE_NUMBER_OTHER';
  return (
    <FadeInView>
      <MessageDateSeparator {...props} />
      <View style={{ marginTop: gapAbove(props) }}>
        {isShared ? <PhoneNumberBubble message={message} /> : <PhoneRequestCard message={message} />}
      </View>
    </FadeInView>
  );
}

function PhoneNumberBubble({ message }: MessageProps<PhoneSharingDetail>) {
  const { selfInfo } = useChat();
  const { status, statusName: phoneNumber, fullname, avatar } = message.detail ?? {};
  const isOwnNumber = status === 'SEND_PHONE_NUMBER';
  return (
    <View style={[styles.bubble, isOwnNumber && styles.ownNumber, isSentBy(message, selfInfo.id) && styles.right]}>
      <Row style={styles.row}>
        <Avatar source={{ uri: avatar }} />
        <View style={styles.texts}>
          <Text style={styles.name}>{fullname}</Text>
          <Row style={styles.row}>
            <Icon icon="contact_phone" size="small" />
            <Text style={styles.number}>{formatNumberPhone(phoneNumber)}</Text>
          </Row>
        </View>
      </Row>
      {!isOwnNumber && (
        <ContactButtons
          callIcon="ico_24_communication_call"
          height="48"
          style={styles.buttons}
          onCall={() => phoneNumber && dial(phoneNumber)}
          onSms={() => phoneNumber && openMessagingApp(phoneNumber)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    backgroundColor: guestTheme.primaryColor,
    borderRadius: SPACING_VALUE.BORDER_RADIUS,
    maxWidth: '100%',
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  ownNumber: { backgroundColor: selfTheme.primaryColor },
  right: { alignSelf: 'flex-end' },
  row: { gap: AppSpaces.S8 },
  texts: { flexShrink: 1, gap: AppSpaces.S2 },
  name: { fontSize: FSize.S12, fontWeight: '700' },
  number: { fontSize: FSize.S12 },
  buttons: { gap: AppSpaces.S16, marginTop: AppSpaces.S12 },
});
