/*
 * Provides the switch between all photos and actual ones, and the message for an item that has no
 * actual photo. Neither view keeps state: the gallery passes the mode in and handles the presses,
 * while the switch itself logs each press.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Text } from '@/components/DesignKit';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

interface ActualImagesToggleProps {
  /** Whether only actual photos are shown. */
  state: boolean;
  /**
   * Receives the state from before the press, not the wanted one; the gallery does the negation.
   */
  toggle: (state: boolean) => void;
}

export function ActualImagesToggle({ state, toggle }: ActualImagesToggleProps) {
  const press = () => {
    logEvent({ name: 'pd_detail_view_proof' });
    toggle(state);
  };
  // The role and aria-checked make the button read as a switch, so the state isn't conveyed by
  // colour alone.
  return (
    <Button
      accessibilityRole="switch"
      aria-checked={state}
      buttonColor={state ? AppColors.primary_green : AppColors.white}
      buttonStyle={styles.toggle}
      height={AppSpaces.S40}
      title="Xem ảnh thực tế"
      titleStyle={[styles.toggleTitle, state && styles.whiteTitle]}
      onPress={press}
    />
  );
}

interface EmptyActualImageViewProps {
  isOwner: boolean;
  onUpdateActualImagePress: () => void;
}

/**
 * Every viewer sees the explanation, but the button to add a photo is for the owner.
 */
export function EmptyActualImageView({ isOwner, onUpdateActualImagePress }: EmptyActualImageViewProps) {
  return (
    <View style={styles.empty}>
      <Text style={styles.heading}>KHÔNG CÓ ẢNH THỰC TẾ MẶT HÀNG</Text>
      <Text style={styles.explanation}>{'Ảnh thực tế dùng để xác định hiện trạng \n thật của mặt hàng.'}</Text>
      {isOwner && (
        <Button
          buttonColor={AppTheme.colors.secondary}
          buttonStyle={styles.update}
          title="Cập nhật ảnh"
          titleStyle={styles.whiteTitle}
          onPress={onUpdateActualImagePress}
        />
      )}
    </View>
  );
}

/**
 * The switch is positioned absolutely, so it floats over the photo and takes no height from the
 * gallery.
 */
const styles = StyleSheet.create({
  toggle: { alignSelf: 'center', bottom: AppSpaces.S8, position: 'absolute' },
  toggleTitle: { fontSize: FSize.S12 },
  whiteTitle: { color: AppColors.white },
  empty: { alignItems: 'center', flex: 1, justifyContent: 'center', paddingHorizontal: AppSpaces.S32 },
  heading: { color: AppTheme.colors.tertiary, fontWeight: '700', textAlign: 'center' },
  explanation: { color: AppTheme.colors.tertiary, fontSize: FSize.S12, marginTop: AppSpaces.S8, textAlign: 'center' },
  update: { marginTop: AppSpaces.S16 },
});
