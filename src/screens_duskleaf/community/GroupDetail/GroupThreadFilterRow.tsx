/*
 * Puts a checkbox for the viewer's own threads next to a picker for the sort order. Both are
 * controlled: the row keeps no state, reports the wanted value and shows a change once the parent
 * passes it back.
 */
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { ChooseMark } from '@/components/choices/ChooseMark';
import { SortPicker } from '@/components/choices/SortPicker';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { AppSpaces } from '@/theme/sizes';

export type ThreadOrder = 'NEWEST' | 'BEST';

interface GroupThreadFilterRowProps {
  isOwnOnly: boolean;
  order: ThreadOrder;
  /**
   * Receives the new value, not the old one: pressing while unchecked reports true.
   */
  onChangeChooseMyThread: (isOwnOnly: boolean) => void;
  onChange: (order: ThreadOrder) => void;
}

/**
 * The const assertions keep the keys as literals, so the key of a picked option fits ThreadOrder
 * without a cast.
 */
const NEWEST = { key: 'NEWEST', value: 'Mới nhất' } as const;
const BEST = { key: 'BEST', value: 'Nổi bật nhất' } as const;

export function GroupThreadFilterRow(props: GroupThreadFilterRowProps) {
  const { isOwnOnly, order, onChangeChooseMyThread, onChange } = props;
  return (
    <View style={styles.row}>
      <TouchableDebounce
        accessibilityLabel="Bài của tôi"
        accessibilityRole="checkbox"
        aria-checked={isOwnOnly}
        hitSlop={HitSlop}
        onPress={() => onChangeChooseMyThread(!isOwnOnly)}
      >
        <ChooseMark isChoose={isOwnOnly} />
      </TouchableDebounce>
      <Text aria-hidden style={styles.label}>
        Bài của tôi
      </Text>
      <SortPicker
        options={[NEWEST, BEST]}
        order={order === 'BEST' ? BEST : NEWEST}
        onSelect={({ key }) => onChange(key)}
      />
    </View>
  );
}

/**
 * The label takes the spare width, which moves the picker to the far end.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16 },
  label: { flex: 1 },
});
