import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { Avatar, Text } from '@/components/DesignKit';
import type { GiftCardTheme, GiftInvite } from '@/models/GiftCampaign';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { FittedPicture, useFittedSize } from './FittedPicture';

interface GiftCardProps {
  theme?: GiftCardTheme;
  color?: string;
  sender?: GiftInvite['sendFrom'];
  /** Where the greeting starts, as a share of the card's height. */
  greetingTop: number;
  greeting: ReactNode;
  /** Stands under the sender. */
  footer?: ReactNode;
  /** Covers the card until its picture has loaded. */
  placeholder?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const SENDER_BOTTOM = 0.0544;
const GREETING_WIDTH = 0.44;
/** Without a picture, as a share of the screen. It leaves room for the composer's choice of cards. */
const PLAIN_HEIGHT = 0.8;

/** A greeting card: its picture, with the greeting and the sender on it. */
export function GiftCard({ theme, color, sender, greetingTop, greeting, footer, placeholder, style }: GiftCardProps) {
  const window = useWindowDimensions();
  const uri = theme?.imgMain;
  const [loaded, setLoaded] = useState<string>();
  const pictureSize = useFittedSize(uri, window);
  const size = pictureSize ?? { width: window.width, height: window.height * PLAIN_HEIGHT };
  // A picture that can't be loaded has the size null.
  const isLoading = pictureSize !== null && loaded !== uri;
  const name = sender?.fullname;

  return (
    <View style={[{ width: size.width, height: size.height }, style]}>
      {pictureSize === null && <View style={styles.plain} />}
      <FittedPicture key={theme?.id} uri={uri} box={window} onLoadEnd={() => setLoaded(uri)} style={styles.picture} />
      <View
        style={[styles.content, { paddingTop: size.height * greetingTop, paddingBottom: size.height * SENDER_BOTTOM }]}
      >
        <View style={[styles.greeting, { width: size.width * GREETING_WIDTH }]}>{greeting}</View>
        {sender && (
          <View style={styles.sender}>
            <Avatar source={{ uri: sender.avatar }} size="large" style={[styles.avatar, { borderColor: color }]} />
            {!!name && (
              <Text numberOfLines={1} style={[styles.name, { color }]}>
                {name}
              </Text>
            )}
          </View>
        )}
        {footer}
      </View>
      {isLoading && placeholder}
    </View>
  );
}

const styles = StyleSheet.create({
  plain: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S32,
    bottom: 0,
    left: '15%',
    position: 'absolute',
    right: '15%',
    top: '10%',
  },
  picture: { position: 'absolute', left: 0, top: 0 },
  content: { alignItems: 'center', flex: 1 },
  greeting: { flex: 1, overflow: 'hidden' },
  sender: { alignItems: 'center', marginTop: AppSpaces.S8, maxWidth: '52%' },
  avatar: { borderWidth: 2 },
  name: { fontSize: FSize.S12, fontWeight: '700', marginBottom: AppSpaces.S20, marginTop: AppSpaces.S4 },
});
