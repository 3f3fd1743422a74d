/*
 * Draws a yellow pill with one button for making an offer and one for messaging the seller, and a
 * thin divider between them. When hideMakeAnOffer is set, the offer button and the divider go, and
 * the message button fills the pill and gains a text label. The pill keeps no state: its parent
 * supplies the message, the busy flag and both handlers.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface AskOfferPillProps {
  hideMakeAnOffer?: boolean;
  /**
   * Not shown in the pill; it is handed back as it is through onPressAskWithMessage.
   */
  textInitialConversation: string;
  /**
   * Puts the message button in its loading state and leaves the offer button as it was.
   */
  isAsking: boolean;
  onPressOffer: () => void;
  onPressAskWithMessage: (text: string) => void;
}

export function AskOfferPill(props: AskOfferPillProps) {
  const { hideMakeAnOffer, textInitialConversation, isAsking, onPressOffer, onPressAskWithMessage } = props;
  return (
    <Row style={styles.pill}>
      {!hideMakeAnOffer && (
        <>
          <TouchableDebounce accessibilityLabel="Trả giá" style={styles.button} onPress={() => onPressOffer()}>
            <Icon icon="priceTagAccepted" />
          </TouchableDebounce>
          <View style={styles.divider} />
        </>
      )}
      <TouchableDebounce
        accessibilityLabel="Chat với người bán"
        loading={isAsking}
        loadingProps={{ color: AppColors.black }}
        style={styles.button}
        onPress={() => onPressAskWithMessage(textInitialConversation)}
      >
        <Icon icon="send" />
        {!!hideMakeAnOffer && <Text style={styles.label}>Chat</Text>}
      </TouchableDebounce>
    </Row>
  );
}

const styles = StyleSheet.create({
  pill: {
    backgroundColor: AppColors.primary_yellow,
    borderRadius: AppSpaces.S24,
    height: AppSpaces.S48,
    width: AppSpaces.S96,
  },
  button: {
    alignItems: 'center',
    alignSelf: 'stretch',
    flex: 1,
    flexDirection: 'row',
    gap: AppSpaces.S6,
    justifyContent: 'center',
  },
  divider: { backgroundColor: AppColors.black, height: AppSpaces.S24, opacity: 0.2, width: 1 },
  label: { fontWeight: '700' },
});
