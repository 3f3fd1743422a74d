/*
 * Shows the text's length against the limit, such as 12/280, or nothing while isShow is false.
 */
import { StyleSheet } from 'react-native';

import { Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';

interface ComposerCounterProps {
  maxText: number;
  txt?: string;
  isShow: boolean;
}

/**
 * Counts UTF-16 units, as string length does, so a single emoji can add two or more.
 */
export const ComposerCounter = ({ maxText, txt = '', isShow }: ComposerCounterProps) =>
  isShow ? (
    <Row justifyContent="space-between">
      <Text style={styles.text}>Bình luận bài viết</Text>
      <Text style={styles.text}>
        {txt.length}/{maxText}
      </Text>
    </Row>
  ) : null;

const styles = StyleSheet.create({ text: { color: AppColors.tertiary_grey, fontSize: FSize.S12 } });
