import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, Icon, Row, Text } from '@/components/DesignKit';
import { SliderDistance } from '@/components/locale/SliderDistance';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface RadiusPanelProps extends Pick<ViewProps, 'onLayout'> {
  radius: number;
  onChange: (radius: number) => void;
  isSaving: boolean;
  onSave: () => void;
}

/** The bottom panel once a district is picked. */
export function RadiusPanel({ radius, onChange, isSaving, onSave, onLayout }: RadiusPanelProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View onLayout={onLayout} style={[styles.panel, { paddingBottom: bottom + AppSpaces.S16 }]}>
      <Text accessibilityRole="header" style={styles.title}>
        Phạm vi hoạt động
      </Text>
      <SliderDistance containerStyle={styles.slider} distance={radius} onValueChange={onChange} />
      <Button loading={isSaving} onPress={onSave} title="Tiếp tục" />
    </View>
  );
}

/** The bottom hint until a district is picked. */
export function PickHint({ onLayout }: Pick<ViewProps, 'onLayout'>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View onLayout={onLayout} style={[styles.hint, { paddingBottom: bottom + AppSpaces.S16 }]}>
      <Row style={styles.hintFrame}>
        <Icon color={AppColors.primary_green} icon="info" />
        <Text style={styles.hintText}>
          {'Vui lòng xác định quận/huyện bạn ở để được cung cấp thông tin mua bán chính xác. '}
        </Text>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    backgroundColor: AppColors.white,
    borderTopLeftRadius: AppSpaces.S32,
    borderTopRightRadius: AppSpaces.S32,
    bottom: 0,
    boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.12)',
    left: 0,
    padding: AppSpaces.S16,
    paddingTop: AppSpaces.S24,
    position: 'absolute',
    right: 0,
  },
  title: { fontSize: FSize.S16, fontWeight: '700', marginBottom: AppSpaces.S8 },
  slider: { marginBottom: AppSpaces.S40 },
  hint: { bottom: 0, left: 0, padding: AppSpaces.S16, position: 'absolute', right: 0 },
  hintFrame: {
    backgroundColor: AppColors.white,
    borderColor: AppColors.primary_green,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    padding: AppSpaces.S12,
  },
  hintText: { flex: 1, fontSize: FSize.S12, marginLeft: AppSpaces.S12 },
});
