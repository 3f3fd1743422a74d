/*
 * Draws a pill with a call button and a text-message button for one phone number. Each press
 * passes the number to the contact flow, which does the opening and any error message.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { callSeller, logPhoneClick, textSeller } from '@/flows/product/contactSeller';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/**
 * With a single string as its prop, `memo` skips the render whenever the parent renders again with
 * the same number.
 */
export const SellerContactButtons = memo(function SellerContactButtons({ phoneNumber }: { phoneNumber: string }) {
  // Logs once per mount, when the buttons appear. `void` discards the result, because an effect
  // may return only a cleanup function or nothing.
  useEffect(() => void logPhoneClick(), []);

  return (
    <View style={styles.pill}>
      <TouchableDebounce accessibilityLabel="Gọi điện" style={styles.button} onPress={() => callSeller(phoneNumber)}>
        <Icon icon="call" />
      </TouchableDebounce>
      <View style={styles.separator} />
      <TouchableDebounce accessibilityLabel="Gửi SMS" style={styles.button} onPress={() => textSeller(phoneNumber)}>
        <Icon icon="sms" />
      </TouchableDebounce>
    </View>
  );
});

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S24,
    flexDirection: 'row',
  },
  button: { alignItems: 'center', height: AppSpaces.S48, justifyContent: 'center', width: AppSpaces.S48 },
  separator: { backgroundColor: AppColors.tertiary_grey_2, height: AppSpaces.S24, width: 1 },
});
