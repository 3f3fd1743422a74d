import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Button, Icon, Row } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';

interface ContactButtonsProps {
  callIcon: IconName;
  height: '32' | '48';
  style: StyleProp<ViewStyle>;
  onCall(): void;
  onSms(): void;
}

/** "Gọi" and "SMS" under the other side's phone number. */
export function ContactButtons({ callIcon, height, style, onCall, onSms }: ContactButtonsProps) {
  const size = height === '32' ? 'small' : 'normal';
  return (
    <Row style={style}>
      <Button
        title="Gọi"
        height={height}
        iconName={<Icon icon={callIcon} size={size} color={AppColors.white} />}
        buttonColor={AppColors.primary_green}
        buttonStyle={styles.button}
        titleStyle={styles.callTitle}
        onPress={onCall}
      />
      <Button
        title="SMS"
        height={height}
        iconName={<Icon icon="sms" size={size} />}
        buttonColor={AppColors.white}
        buttonStyle={styles.button}
        onPress={onSms}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  // The bubble is as wide as its content, which must leave room for both titles.
  button: { flexGrow: 1, flexShrink: 1, width: 108 },
  callTitle: { color: AppColors.white },
});
