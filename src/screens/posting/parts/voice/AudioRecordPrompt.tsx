/*
 * Invites the seller to record a voice pitch, with a record button and a hint inside a dashed box
 * and a badge on its upper edge. Recording itself is up to the owner, through `onPressRecord`. The
 * sheet with the explanation belongs to the prompt, which opens it from the link in the hint.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, Icon, Text } from '@/components/DesignKit';
import type { BottomSheetRef } from '@/components/sheets/BottomSheet';
import { TextLink } from '@/components/text/TextLink';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { AudioShoudKnow } from './AudioShoudKnow';

export function AudioRecordPrompt({ onPressRecord }: { onPressRecord: () => void }) {
  // Opening goes through the ref, so the prompt needs no state for it. The ref is null until the
  // sheet has mounted, hence the optional call.
  const intro = useRef<BottomSheetRef>(null);
  return (
    <View style={styles.prompt}>
      <View style={styles.box}>
        <Button
          title="Thu âm giọng rao"
          iconName="ico_mic"
          height={40}
          buttonColor={AppColors.tertiary_grey_3}
          onPress={onPressRecord}
        />
        <View style={styles.hint}>
          <Icon icon="double_arrow_up" color={AppColors.primary_green} />
          <Text style={styles.hintText}>
            {'Quảng cáo mặt hàng qua tiếng rao\n'}
            <TextLink style={styles.link} onPress={() => intro.current?.open()}>
              Tìm hiểu thêm
            </TextLink>
          </Text>
        </View>
      </View>
      <View style={styles.badge}>
        <Text style={styles.badgeText}>Mới</Text>
      </View>
      <AudioShoudKnow ref={intro} />
    </View>
  );
}

/**
 * The badge is positioned absolutely at the top of the prompt, while the prompt's top padding
 * pushes the box down. That way the badge overlaps the dashed border without taking up room.
 */
const styles = StyleSheet.create({
  prompt: { paddingTop: AppSpaces.S8 },
  box: {
    alignItems: 'center',
    borderColor: AppColors.tertiary_grey,
    borderRadius: AppSpaces.S16,
    borderStyle: 'dashed',
    borderWidth: 1,
    gap: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S24,
  },
  badge: {
    alignSelf: 'center',
    backgroundColor: AppColors.primary_green,
    borderRadius: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S8,
    position: 'absolute',
    top: 0,
  },
  badgeText: { color: AppColors.white, fontSize: FSize.S10, fontWeight: '600' },
  hint: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: AppColors.secondary_green,
    borderRadius: AppSpaces.S12,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    padding: AppSpaces.S12,
  },
  hintText: { flex: 1, fontSize: FSize.S12 },
  link: { color: AppColors.primary_green, fontWeight: '700', textDecorationLine: 'underline' },
});
