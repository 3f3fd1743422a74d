import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** Shows what a field is sending. It floats above the field, so that nothing moves when the response is quick. */
export const SendingNote = ({ texts }: { texts: string[] }) => (
  <View style={styles.note}>
    {texts.map((text, index) => (
      <Text key={index} numberOfLines={1} style={styles.text}>
        {text.trim() ? `Đang gửi: ${text}` : 'Đang gửi...'}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  note: {
    backgroundColor: AppColors.white,
    bottom: '100%',
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
  },
  text: {
    color: AppColors.tertiary_grey,
    fontSize: FSize.S12,
    paddingHorizontal: AppSpaces.S12,
    paddingTop: AppSpaces.S4,
  },
});
