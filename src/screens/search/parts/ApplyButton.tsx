import { StyleSheet } from 'react-native';

import { Button } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import { AppSpaces } from '@/theme/sizes';

// Blurring a price field changes the range, which must not happen between the user's last look and the press.
export const ApplyButton = (props: { disabled?: boolean; onPress: () => void }) => (
  <Button title="Áp dụng" buttonStyle={styles.button} {...(!props.disabled && keepFocusProps)} {...props} />
);

const styles = StyleSheet.create({ button: { marginHorizontal: AppSpaces.S16, marginVertical: AppSpaces.S12 } });
