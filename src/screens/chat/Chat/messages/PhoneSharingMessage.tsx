import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { FadeInView } from '@/components/CommonComponents';
import { Avatar, Icon, Row, Text } from '@/components/DesignKit';
import { MessageDateSeparator } from '@/components/messages/MessageDateSeparator';
import { gapAbove, isSentBy, type MessageProps } from '@/components/messages/messageRules';
import { guestTheme, selfTheme, SPACING_VALUE } from '@/components/messages/messageStyle';
import type { PhoneSharingDetail, SHARE_PHONE_INFO_MESSAGE_STATUS } from '@/models/chat/cardDetails';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatNumberPhone } from '@/utils/formatting';
import { dial, openMessagingApp } from '@/utils/functional/phoneLinks';

import { useChat } from '../ChatContext';

import { PhoneRequestCard } from './cards/PhoneRequestCard';
import { ContactButtons } from './ContactButtons';

const bubbles: Partial<Record<SHARE_PHONE_INFO_MESSAGE_STATUS, ComponentType<PhoneSharingDetail>>> = {
  SEND_PHONE_NUMBER: OwnPhoneNumberBubble,
  SEND_PHONE_NUMBER_OTHER: OtherPhoneNumberBubble,
};

/** A card while a phone number is asked for or refused, a bubble once it is shared. */
export function PhoneSharingMessage(props: MessageProps<PhoneSharingDetail>) {
  const { message } = props;
  const { selfInfo } = useChat();
  const { detail } = message;
  const Bubble = detail?.status && bubbles[detail.status];
  return (
    <FadeInView>
      <MessageDateSeparator {...props} />
      <View style={{ marginTop: gapAbove(props) }}>
        {Bubble ? (
          <View style={isSentBy(message, selfInfo.id) ? styles.right : styles.left}>
            <Bubble {...detail} />
          </View>
        ) : (
          <PhoneRequestCard message={message} />
        )}
      </View>
    </FadeInView>
  );
}

function OwnPhoneNumberBubble(detail: PhoneSharingDetail) {
  return (
    <View style={[styles.bubble, styles.ownNumber]}>
      <NumberOwner {...detail} />
    </View>
  );
}

function OtherPhoneNumberBubble(detail: PhoneSharingDetail) {
  const phoneNumber = detail.statusName;
  return (
    <View style={styles.bubble}>
      <NumberOwner {...detail} />
      <ContactButtons
        callIcon="ico_24_communication_call"
        height="48"
        style={styles.buttons}
        onCall={() => phoneNumber && dial(phoneNumber)}
        onSms={() => phoneNumber && openMessagingApp(phoneNumber)}
      />
    </View>
  );
}

const NumberOwner = ({ statusName: phoneNumber, fullname, avatar }: PhoneSharingDetail) => (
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
);

const styles = StyleSheet.create({
  bubble: {
    backgroundColor: guestTheme.primaryColor,
    borderRadius: SPACING_VALUE.BORDER_RADIUS,
    maxWidth: '100%',
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  ownNumber: { backgroundColor: selfTheme.primaryColor },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  row: { gap: AppSpaces.S8 },
  texts: { flexShrink: 1, gap: AppSpaces.S2 },
  name: { fontSize: FSize.S12, fontWeight: '700' },
  number: { fontSize: FSize.S12 },
  buttons: { gap: AppSpaces.S16, marginTop: AppSpaces.S12 },
});
