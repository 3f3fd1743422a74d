/*
 * Shows a shoe-size table from the route parameters as a radio list and hands the pressed row to
 * the caller's callback. The heading and the sizes go through the same Columns component, which
 * keeps them aligned. The selection isn't stored here but follows the `choose` parameter.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { CheckCircle } from '@/components/choices/CheckCircle';
import { ChoiceList } from '@/components/choices/ChoiceList';
import { PickerPage } from '@/components/choices/PickerPage';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Close, Text } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { usePick } from '@/hooks/navigation/usePick';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

const CALLBACK_DELAY_MS = 300;

/** Picks a row of the shoe-size table, or only shows the table. */
export function ChooseShoesSize() {
  // Two parameters limit the screen separately: without `onCallBack` the rows are disabled, while
  // `showOnly` hides the empty circles and leaves the one of the chosen row.
  const { data, dataTitle, choose, showOnly, onCallBack } = useParams<'ChooseShoesSize'>();
  const leave = useLeave();
  const pick = usePick(onCallBack, CALLBACK_DELAY_MS);
  const titles = dataTitle ?? [];
  // The backend's first row is the table's heading.
  const sizes = data?.slice(1);

  return (
    <PickerPage title="Cỡ giày" rightComponent={<Close hitSlop={HitSlop} onPress={leave} />}>
      <View style={styles.titles}>
        <Columns texts={titles} />
      </View>
      <ChoiceList
        data={sizes}
        renderChoice={size => {
          const isChosen = !!choose && size.id === choose.id;
          // A name that isn't a list gives a row without texts instead of a crash. The label for
          // screen readers pairs each text with its title: titles VN and US with texts 38 and 7
          // read "VN 38, US 7". A column without a title reads as its text alone, since the trim
          // removes the leading space.
          const texts = Array.isArray(size.name) ? size.name : [];
          return (
            <TouchableDebounce
              key={size.id}
              accessibilityLabel={texts.map((text, column) => `${titles[column] ?? ''} ${text}`.trim()).join(', ')}
              accessibilityRole="radio"
              aria-checked={isChosen}
              disabled={!onCallBack}
              style={styles.size}
              onPress={() => pick(size)}
            >
              <Columns texts={texts} isChosen={isChosen}>
                {(isChosen || !showOnly) && <CheckCircle isChecked={isChosen} />}
              </Columns>
            </TouchableDebounce>
          );
        }}
      />
    </PickerPage>
  );
}

/**
 * The space and the mark are laid out even without children, as in the heading; otherwise its
 * columns would be wider than those of the rows. With three texts, each takes one fifth of the
 * width left beside the mark, and the space takes two fifths. A heading and a row line up only if
 * they have equally many texts.
 */
function Columns({ texts, isChosen, children }: { texts: string[]; isChosen?: boolean; children?: ReactNode }) {
  return (
    <View style={styles.columns}>
      {texts.map((text, column) => (
        <Text key={column} style={[styles.column, isChosen && styles.chosen]}>
          {text}
        </Text>
      ))}
      <View style={styles.space} />
      <View style={styles.mark}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  titles: { backgroundColor: AppTheme.colors.tertiary_light },
  size: { borderBottomColor: AppColors.tertiary_grey_3, borderBottomWidth: 1 },
  columns: { alignItems: 'center', flexDirection: 'row', minHeight: AppSpaces.S50, paddingHorizontal: AppSpaces.S16 },
  column: { color: AppTheme.colors.secondary, flex: 1, fontWeight: '600' },
  chosen: { color: AppColors.primary_green },
  space: { flex: 2 },
  mark: { width: AppSpaces.S22 },
});
