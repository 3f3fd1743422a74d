/*
 * Draws one neighbour who can be invited to a group, as a checkbox row. The parent owns the
 * choice: it passes isChoose in, and a press hands the whole record back through onPress. A record
 * with isSent set shows "Đã gửi" in place of the mark and can't be pressed.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { ChooseMark } from '@/components/choices/ChooseMark';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Text } from '@/components/DesignKit';
import { listRow } from '@/components/lists/listRow';
import type { InvitableNeighbour } from '@/models/ForumGroup';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface InviteGroupItemProps {
  data: InvitableNeighbour;
  isChoose: boolean;
  onPress: (neighbour: InvitableNeighbour) => void;
}

/**
 * memo skips a render while data, isChoose and onPress keep their identity, so a parent that makes
 * a new onPress each time loses the benefit.
 */
export const InviteGroupItem = memo(function InviteGroupItem({ data, isChoose, onPress }: InviteGroupItemProps) {
  const { fullname, avatar, isSent } = data;
  return (
    <TouchableDebounce
      accessibilityRole="checkbox"
      aria-checked={isChoose}
      disabled={!!isSent}
      style={styles.row}
      onPress={() => onPress(data)}
    >
      <Avatar source={{ uri: avatar }} />
      <Text numberOfLines={2} style={styles.name}>
        {fullname}
      </Text>
      {isSent ? <Text style={styles.sent}>Đã gửi</Text> : <ChooseMark isChoose={isChoose} />}
    </TouchableDebounce>
  );
});

const styles = StyleSheet.create({
  row: {
    ...listRow,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  name: { flex: 1, fontWeight: '700' },
  sent: { color: AppColors.tertiary_grey, fontWeight: '700' },
});
