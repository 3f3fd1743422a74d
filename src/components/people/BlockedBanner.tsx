import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Row } from '@/components/layout/Row';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface BlockedBannerProps {
  title: string;
  text: string;
  /** Shows the button that lifts the viewer's own block. */
  canUnblock?: boolean;
  isUnblocking: boolean;
  style?: StyleProp<ViewStyle>;
  onUnblock: () => void;
}

/** Replaces a screen's actions while either of two users blocks the other. */
export function BlockedBanner({ title, text, canUnblock, isUnblocking, style, onUnblock }: BlockedBannerProps) {
  return (
    <Row style={[styles.banner, style]}>
      <Icon color={AppColors.white} icon="blocked" />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {!!canUnblock && (
        <Button
          buttonColor={AppColors.white}
          buttonStyle={styles.button}
          height="32"
          loading={isUnblocking}
          title="Bỏ chặn"
          onPress={onUnblock}
        />
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  banner: {
    backgroundColor: AppColors.primary_pink,
    gap: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  texts: { flex: 1 },
  title: { color: AppColors.white, fontWeight: '700' },
  text: { color: AppColors.white, fontSize: FSize.S12 },
  button: { minWidth: AppSpaces.S88 },
});
