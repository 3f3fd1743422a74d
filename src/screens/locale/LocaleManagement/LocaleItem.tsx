/*
 * Provides the entries of a district chooser: the current position, a saved district and a button
 * for adding one. The first two share `Box`, which makes the whole frame behave as one radio
 * button. Selection and loading come in as props and nothing is stored here, so the parent decides
 * which entry is selected and what a press does.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, RadioButton, Spinner, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * `title` is what a screen reader announces as well as the visible name of a saved district.
 */
interface ItemProps {
  title: string;
  selected: boolean;
  /** Also disables presses. */
  loading: boolean;
  onPress: () => void;
}

/** The "use current location" row. */
export function PositionItem(props: Omit<ItemProps, 'title'>) {
  // Loading keeps the row and its text and adds a spinner at the end, whereas a saved district is
  // replaced by its spinner.
  return (
    <Box {...props} title="Lấy vị trí hiện tại">
      <Text style={[styles.title, styles.bold, props.selected && styles.green]}>Lấy vị trí hiện tại</Text>
      {props.loading && <Spinner style={styles.locating} />}
    </Box>
  );
}

/** A saved district. */
export function LocaleItem({ onDropPress, ...props }: ItemProps & { onDropPress: () => void }) {
  const { title, selected, loading } = props;
  // On a small phone two side by side leave little room for their names.
  const isNarrow = useWindowDimensions().width < 360;

  // Neither the radio nor the remove button is rendered, so the district can't be selected or
  // removed while it is busy. The label keeps it recognisable to a screen reader once its name is
  // gone.
  if (loading) {
    return (
      <View aria-busy accessibilityLabel={title} style={[styles.box, styles.busy, selected && styles.selected]}>
        <Spinner />
      </View>
    );
  }
  // The remove button lies over the box as a sibling rather than a child, so pressing it doesn't
  // also select the district. The right padding of the box keeps a long name from running under
  // the icon.
  return (
    <View>
      <Box {...props} style={[styles.besideDrop, isNarrow && styles.narrowBox]}>
        <Text numberOfLines={1} style={[styles.title, isNarrow && styles.narrowTitle, selected && styles.green]}>
          {title}
        </Text>
      </Box>
      <TouchableDebounce accessibilityLabel={`Xoá ${title}`} onPress={onDropPress} style={styles.drop}>
        <Icon color={AppColors.tertiary_grey} icon="x_circle" size={AppSpaces.S20} />
      </TouchableDebounce>
    </View>
  );
}

/**
 * A plain button rather than a radio, because it has no selected state. Its label says more than
 * the short visible title.
 */
export function AddingLocaleItem({ onPress }: { onPress: () => void }) {
  return (
    <Button
      accessibilityLabel="Thêm địa điểm"
      borderRadius={AppSpaces.S8}
      buttonColor={AppColors.white}
      buttonStyle={styles.adding}
      iconName="add_location_alt_outline"
      onPress={onPress}
      title="Địa điểm"
    />
  );
}

/**
 * `style` lets a caller adjust the frame, which is how a saved district makes room for its remove
 * button.
 */
interface BoxProps extends ItemProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The inner `RadioButton` is only a picture: it is hidden from screen readers and ignores touches,
 * so the frame is the single control that is pressed and announced. The caller's style comes last
 * and therefore overrides the frame's own values.
 */
function Box({ title, selected, loading, onPress, style, children }: BoxProps) {
  return (
    <TouchableDebounce
      accessibilityLabel={title}
      accessibilityRole="radio"
      aria-busy={loading || undefined}
      aria-checked={selected}
      disabled={loading}
      noDebounce
      onPress={onPress}
      style={[styles.box, selected && styles.selected, style]}
    >
      <View aria-hidden style={styles.radio}>
        <RadioButton accessibilityLabel={title} checked={selected} />
      </View>
      {children}
    </TouchableDebounce>
  );
}

/**
 * The border is always 1 wide and only its colour changes on selection, so nothing shifts. `busy`
 * removes the left padding, which would push the spinner off centre, and `flex: 1` on `title`
 * moves the locating spinner to the right end. `narrowBox` follows `besideDrop` in the style list,
 * so its smaller right padding wins.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S8,
    borderWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    height: AppSpaces.S48,
    paddingLeft: AppSpaces.S12,
  },
  selected: { borderColor: AppColors.primary_green },
  busy: { justifyContent: 'center', paddingLeft: 0 },
  besideDrop: { paddingRight: AppSpaces.S32 },
  narrowBox: { gap: AppSpaces.S4, paddingRight: AppSpaces.S28 },
  radio: { pointerEvents: 'none' },
  title: { flex: 1, fontWeight: '600' },
  narrowTitle: { fontSize: FSize.S12 },
  bold: { fontWeight: '700' },
  green: { color: AppColors.primary_green },
  locating: { marginRight: AppSpaces.S12 },
  drop: {
    alignItems: 'center',
    bottom: 0,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    top: 0,
    width: AppSpaces.S40,
  },
  adding: { borderColor: AppColors.tertiary_grey_2, borderStyle: 'dashed', borderWidth: 1 },
});
