/*
 * Draws the line above an anonymous comment: the logo on a yellow spot where other comments have
 * an avatar, the name cut to one line, and how long ago it was written. It keeps no state and
 * handles no press, so nothing in it leads to a profile.
 */
import { StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Icon, Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { fromNow } from '@/utils/fromNow';

interface AnonymousCommentHeaderProps {
  name?: string;
  /**
   * When it is missing or empty, fromNow isn't called and the name has the rest of the row.
   */
  createdAt?: string;
}

export const AnonymousCommentHeader = ({ name = '', createdAt }: AnonymousCommentHeaderProps) => (
  <Row style={styles.row}>
    <View style={styles.circle}>
      <Icon color={null} icon={ImagesPNG.logo} />
    </View>
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {!!createdAt && <Text style={styles.time}>{fromNow(createdAt)}</Text>}
  </Row>
);

const styles = StyleSheet.create({
  row: { gap: AppSpaces.S8 },
  circle: {
    alignItems: 'center',
    backgroundColor: AppColors.secondary_yellow,
    borderRadius: AppSpaces.S16,
    height: AppSpaces.S32,
    justifyContent: 'center',
    width: AppSpaces.S32,
  },
  name: { color: AppColors.tertiary_grey, flex: 1, fontSize: FSize.S12, fontWeight: '700' },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
