/*
 * Lays a shimmering outline of a card, with a title, a shorter line and a picture area, over the
 * parent's whole surface.
 */
import { StyleSheet, View } from 'react-native';

import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** Shown on a card while its picture loads. */
export const GiftCardPlaceholder = () => (
  <View style={styles.card}>
    <PlaceHolderShine style={styles.box}>
      <PlaceHolderLineItem style={styles.title} />
      <PlaceHolderLineItem style={styles.line} />
      <View style={styles.picture} />
    </PlaceHolderShine>
  </View>
);

/**
 * `pointerEvents: 'none'` lets touches through to the card underneath. The box has a fixed share
 * of the height, so `flex: 1` gives the picture whatever the title and line leave over.
 */
const styles = StyleSheet.create({
  card: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'none' },
  box: { height: '90%', paddingTop: AppSpaces.S50, width: '60%' },
  title: { height: AppSpaces.S32 },
  line: { height: AppSpaces.S24, marginVertical: AppSpaces.S16, width: '50%' },
  picture: { backgroundColor: AppTheme.colors.tertiary_light, borderRadius: AppSpaces.S12, flex: 1 },
});
