/*
 * Lays out groups as a horizontal row of chips, each of which opens its group's detail screen.
 * While groups is undefined or empty, the row is drawn without chips, and its fixed height keeps
 * the content below from jumping when they arrive.
 */
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import type { ForumGroup } from '@/models/ForumGroup';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

/**
 * A group without an id opens the screen with 0, the same value GroupDetail falls back to.
 */
const openGroup = ({ id = 0 }: ForumGroup) => NavigationServices.navigate('GroupDetail', { groupId: id });

/** The community's groups. The row keeps its height without any. */
export function GroupCarousel({ groups = [] }: { groups?: ForumGroup[] }) {
  return (
    <ScrollRow contentContainerStyle={styles.chips} style={styles.row}>
      {groups.map(group => (
        <GroupChip key={group.id} data={group} onPress={openGroup} />
      ))}
    </ScrollRow>
  );
}

const GroupChip = ({ data, onPress }: { data: ForumGroup; onPress: (group: ForumGroup) => void }) => (
  <TouchableDebounce style={styles.chip} onPress={() => onPress(data)}>
    <Text style={styles.title}>{data.title}</Text>
  </TouchableDebounce>
);

/**
 * Row and chip share one height, so a chip fills the row exactly. The zero flexGrow stops the
 * scroll view from stretching beyond it.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, height: AppSpaces.S32, marginVertical: AppSpaces.S16 },
  chips: { gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16 },
  chip: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    height: AppSpaces.S32,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S12,
  },
  title: { color: AppColors.black, fontSize: FSize.S12, fontWeight: '600' },
});
