/*
 * Draws a person's picture inside a ring, with the name below, and shrinks both circles while the
 * rating form opens. The form owns the animation and passes in `between`, so these sizes move in
 * step with its own.
 */
import { Animated, Image, StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Avatar, Text } from '@/components/DesignKit';
import type { ListChatInProductDetailModel } from '@/models/products';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface RatedPersonProps {
  person: ListChatInProductDetailModel;
  /** Gives a size that follows the form's opening. */
  between: (from: number, to: number) => Animated.AnimatedInterpolation<number>;
}

export function RatedPerson({ person: { avatar, fullname }, between }: RatedPersonProps) {
  // The ring goes from 198 to 160 and the picture from 160 to 120, so the gap between them stays
  // at about 20: 19 on each side at first, 20 at the end.
  const ring = between(198, 160);
  const picture = between(160, 120);
  // The radius runs from 80 to 60, half the picture's size at every moment, which keeps it a
  // circle: halfway it is 70 for a size of 140. An empty name gets the fallback text too, because
  // of `||`.
  return (
    <View style={styles.person}>
      <Animated.View style={[styles.ring, { width: ring, height: ring }]}>
        <Image source={iconsPNG.oval_border} style={[StyleSheet.absoluteFill, styles.fill]} />
        <Animated.View style={[styles.picture, { width: picture, height: picture, borderRadius: between(80, 60) }]}>
          <Avatar source={{ uri: avatar }} rounded={false} style={styles.fill} />
        </Animated.View>
      </Animated.View>
      <Text numberOfLines={1} style={styles.name}>
        {fullname || 'Người dùng Morvani'}
      </Text>
    </View>
  );
}

/**
 * The avatar is drawn unrounded, so `overflow: 'hidden'` on the picture is what cuts it to a
 * circle.
 */
const styles = StyleSheet.create({
  person: {
    alignItems: 'center',
    flex: 1,
    gap: AppSpaces.S8,
    justifyContent: 'center',
    paddingBottom: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
  },
  ring: { alignItems: 'center', justifyContent: 'center' },
  fill: { height: '100%', width: '100%' },
  picture: { borderColor: AppColors.white, borderWidth: 2, overflow: 'hidden' },
  name: { fontSize: 21, fontWeight: '700', lineHeight: 30 },
});
