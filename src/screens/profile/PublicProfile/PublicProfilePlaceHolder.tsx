/*
 * Draws a skeleton of the profile inside a single PlaceHolderShine, with lines beside a round
 * picture, two rows of six captioned circles and some further lines. It takes no props and keeps
 * no state; the screen shows it in place of the facts and the tabs while the profile loads.
 */
import { StyleSheet, View } from 'react-native';

import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderMedia } from '@/components/feedback/PlaceHolderMedia';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/**
 * The numbers serve as React keys, which is enough because the row never changes its order or
 * length.
 */
const SIX = [0, 1, 2, 3, 4, 5];

const SixItems = () => (
  <View style={styles.items}>
    {SIX.map(index => (
      <View key={index} style={styles.item}>
        <PlaceHolderMedia isRound size={AppSpaces.S40} />
        <PlaceHolderLineItem style={{ height: AppSpaces.S22, width: AppSpaces.S40 }} />
      </View>
    ))}
  </View>
);

/**
 * The sizes are fixed here and not derived from the real views, so a change to the layout of the
 * facts or tabs has to be carried over by hand.
 */
export const PublicProfilePlaceHolder = () => (
  <PlaceHolderShine style={styles.page}>
    <View style={styles.person}>
      <View style={styles.lines}>
        <PlaceHolderLineItem style={{ height: 32, width: 196 }} />
        <PlaceHolderLineItem style={{ height: 15, width: 215 }} />
        <PlaceHolderLineItem style={{ height: 32, width: 160 }} />
        <PlaceHolderLineItem style={{ height: 15, width: 152 }} />
      </View>
      <PlaceHolderMedia isRound size={AppSpaces.S72} />
    </View>
    <SixItems />
    <View style={styles.divider} />
    <PlaceHolderLineItem style={{ height: 15, width: 152 }} />
    <SixItems />
    <PlaceHolderLineItem style={{ height: 22, width: 200 }} />
    <PlaceHolderLineItem style={{ width: 215 }} />
    <PlaceHolderLineItem style={{ width: 215 }} />
    <PlaceHolderLineItem style={{ height: 30 }} />
    <View style={styles.person}>
      <PlaceHolderLineItem style={{ width: 215 }} />
      <PlaceHolderMedia size={AppSpaces.S24} />
    </View>
  </PlaceHolderShine>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: AppSpaces.S12, padding: AppSpaces.S16 },
  person: { flexDirection: 'row', justifyContent: 'space-between' },
  lines: { gap: AppSpaces.S8 },
  items: { flexDirection: 'row', gap: AppSpaces.S12 },
  item: { gap: AppSpaces.S8 },
  divider: { backgroundColor: AppTheme.colors.tertiary_light, height: 1 },
});
