/*
 * Shows a card that invites the user to sell something similar, with a button behind the locale
 * check. The press goes through `whenVerified`, which holds the callback until the check is met,
 * and the hook's own sheet is rendered here to ask for what is needed.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { useLocaleGate } from '@/components/locale/useLocaleGate';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** `onPress` is called once the district is verified. */
export function SellSimilarPrompt({ onPress }: { onPress: () => void }) {
  const { whenVerified, verificationSheet } = useLocaleGate();
  // The sheet must stay in the returned tree, or the check would have nothing to show. It sits
  // beside the card so that it isn't laid out as part of the card's row.
  return (
    <>
      <View style={styles.card}>
        <Icon icon="camera_enhance" size="large" />
        <Text style={styles.text}>
          {'Bạn có mặt hàng tương tự?  '}
          <Text style={styles.bold}>Đăng bán ngay.</Text>
        </Text>
        <Button
          buttonColor={AppColors.black}
          height={AppSpaces.S40}
          title="Đăng bán"
          titleStyle={styles.buttonTitle}
          onPress={() => whenVerified(onPress)}
        />
      </View>
      {verificationSheet}
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: AppColors.secondary_yellow,
    borderRadius: AppSpaces.S16,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    marginHorizontal: AppSpaces.S16,
    marginTop: AppSpaces.S16,
    padding: AppSpaces.S16,
  },
  text: { flex: 1, fontSize: FSize.S12 },
  bold: { fontSize: FSize.S12, fontWeight: '700' },
  buttonTitle: { color: AppColors.white },
});
