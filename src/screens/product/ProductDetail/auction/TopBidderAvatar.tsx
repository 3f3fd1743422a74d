/*
 * Draws the leading bidder's avatar inside a decorative frame, with a fixed picture in place of
 * the photo when `isTopOne` is set.
 */
import { Image, StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Avatar } from '@/components/DesignKit';

export function TopBidderAvatar({ avatar, isTopOne }: { avatar?: string; isTopOne?: boolean }) {
  return (
    <View>
      <Image resizeMode="contain" source={iconsPNG.icon_bidding_top_avatar} style={styles.frame} />
      <View style={styles.inset}>
        <Avatar size="small" source={isTopOne ? iconsPNG.top_1 : { uri: avatar }} />
      </View>
    </View>
  );
}

/**
 * The offsets place the avatar within the 49 by 46 frame; change them together with its size.
 */
const styles = StyleSheet.create({
  frame: { height: 46, width: 49 },
  inset: { left: 12.5, position: 'absolute', top: 11.5 },
});
