/*
 * Lists the release notes held in the store, one row with an icon and text for each entry, between
 * a close button and a continue button. It fetches nothing itself, so the notes must be in the
 * store for it to have something to show. Both buttons call the same function to leave.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { getImageFromAny } from '@/assets/getImageFromAny';
import { Button, Icon, SeparatorLine, Text } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { scaleWidth } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

/** Release notes for the latest update. */
export function WhatNew() {
  const { top, bottom } = useSafeAreaInsets();
  // The notes may be missing. The title and rows are then empty, but both buttons still work, so
  // the user can get out.
  const news = useSelector((state: RootState) => state.whatNewReducer.dataLastWhatNew?.data);
  // Shared by both buttons on purpose: pressing one right after the other goes back a single
  // screen. Separate handlers would lose that.
  const leave = useLeave();

  // A separator comes before each row except the first, so three entries get two lines and a
  // single entry gets none. The index can serve as the key because the rows hold no state of their
  // own here.
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + AppSpaces.S16 }]}>
      <Button type="clear" iconName="x" accessibilityLabel="Đóng" onPress={leave} buttonStyle={styles.close} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          {news?.title}
        </Text>
        {news?.arrayContent.map(({ img, imageStyle, content }, index) => (
          <Fragment key={index}>
            {index > 0 && <SeparatorLine />}
            <View style={styles.row}>
              <View style={styles.iconBackground}>
                <Icon icon={getImageFromAny(img)} color={null} style={imageStyle} />
              </View>
              <Text style={styles.text}>{content}</Text>
            </View>
          </Fragment>
        ))}
      </ScrollView>
      <Button title="Tiếp tục sử dụng" onPress={leave} buttonStyle={styles.button} />
    </View>
  );
}

/**
 * In the title, Math.min lets scaling shrink the text but never enlarge it: a line height scaled
 * to 38 is used as it is, while 50 is cut to 44. Font size and line height need the same treatment
 * to stay in proportion.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  close: { alignSelf: 'flex-end', height: AppSpaces.S56, paddingHorizontal: AppSpaces.S16 },
  content: { paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S16 },
  // Scaled to the screen width, so that the title wraps only at its own line break.
  title: {
    fontSize: Math.min(FSize.S32, scaleWidth(FSize.S32)),
    fontWeight: '700',
    lineHeight: Math.min(44, scaleWidth(44)),
    marginBottom: AppSpaces.S24,
  },
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16, paddingVertical: AppSpaces.S16 },
  iconBackground: {
    alignItems: 'center',
    backgroundColor: AppColors.secondary_yellow,
    borderRadius: AppSpaces.S24,
    height: AppSpaces.S48,
    justifyContent: 'center',
    width: AppSpaces.S48,
  },
  text: { color: AppColors.tertiary_grey, flex: 1, fontSize: FSize.S12, fontWeight: '500', lineHeight: 22 },
  button: { marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S16 },
});
