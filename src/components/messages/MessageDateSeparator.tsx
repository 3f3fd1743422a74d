import { StyleSheet } from 'react-native';

import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { type MessageProps, separatorText } from './messageRules';

/** Stands above the oldest message, and above one that follows a pause of a day or more. */
export function MessageDateSeparator(props: MessageProps) {
  const text = separatorText(props);
  return text ? <SeparatorLabel timeString={text} /> : null;
}

function SeparatorLabel({ timeString }: { timeString: string }) {
  return <Text style={styles.label}>{timeString}</Text>;
}

const styles = StyleSheet.create({
  label: {
    color: AppColors.tertiary_grey,
    fontSize: FSize.S12,
    fontWeight: '600',
    lineHeight: AppSpaces.S24,
    marginVertical: AppSpaces.S10,
    textAlign: 'center',
  },
});
