import { StyleSheet, Text } from 'react-native';

import { AppColors } from '@/theme/colors';

/** Uses the platform's `Text`, which inherits the field's font. */
export const highlightHashTags = (text = '') =>
  text.split(/(#\S+)/).map((part, index) => (
    <Text key={index} style={index % 2 === 1 && styles.hashTag}>
      {part}
    </Text>
  ));

const styles = StyleSheet.create({ hashTag: { color: AppColors.primary_green } });
