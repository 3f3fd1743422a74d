/*
 * Turns a list of actions into the rows of a `BottomSheet` and reports the key of the pressed one.
 * `open` only raises a counter: the first time this mounts the sheet, and an effect then opens it
 * through the inner ref. A pressed row normally closes the sheet and reports its key from the
 * close callback, so the handler can present something else; a row that stays open reports at
 * once.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Spinner } from '@/components/feedback/Spinner';
import { Icon, type IconProps } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { BottomSheet, type BottomSheetRef } from './BottomSheet';
import { CONTENT_HEIGHT_TITLE, SheetTitleBar } from './SheetTitleBar';
import { useSheetHeight } from './useSheetHeight';

export interface ActionSheetRef {
  open: () => void;
  /** `onClosed` runs after the sheet has closed. */
  close: (onClosed?: () => void) => void;
}

export interface ActionSheetRow<Key> {
  /**
   * Also the React key of the row, so it must be unique within `rows`.
   */
  key: Key;
  title: string;
  icon: IconProps['icon'];
  /** The colour of the icon and the title. */
  color?: string;
  disabled?: boolean;
  /** Shows a spinner instead of the icon. */
  loading?: boolean;
  /** Calls `onSelection` at once and leaves the closing to the caller. */
  staysOpen?: boolean;
}

export interface ActionSheetProps<Key> {
  ref?: Ref<ActionSheetRef>;
  title?: string;
  rows: readonly ActionSheetRow<Key>[];
  /** Gives every row `staysOpen`. */
  staysOpen?: boolean;
  rowHeight?: number;
  /**
   * Left out, it falls to the default of the animated sheet, which is true.
   */
  closeOnPressMask?: boolean;
  /** Called after the sheet has closed. */
  onSelection?: (key: Key) => void;
  /** Called whenever the sheet has closed, before `onSelection`. */
  onClose?: () => void;
}

const ROW_HEIGHT_PX = AppSpaces.S72;
/**
 * Used for the bar's style and for the height sum, which have to agree.
 */
const TITLE_HEIGHT_PX = AppSpaces.S50;

/** A bottom sheet with a row per action. It mounts when first opened, because its dependencies are heavy. */
export function ActionSheet<Key extends string>({
  ref,
  title,
  rows,
  staysOpen,
  rowHeight = ROW_HEIGHT_PX,
  closeOnPressMask,
  onSelection,
  onClose,
}: ActionSheetProps<Key>) {
  const sheet = useRef<BottomSheetRef>(null);
  // A counter instead of a flag, because the sheet can close by itself: each `open` is still a
  // change of state and runs the effect again, with nothing to reset.
  const [openCount, setOpenCount] = useState(0);
  // Three rows of 60 without a title make 180; a title adds its bar.
  const contentHeight = rowHeight * rows.length + (title ? TITLE_HEIGHT_PX : 0);
  // The title is already part of `contentHeight`, so the constant is taken off before the hook
  // adds its own extras. The sheet gets at most 0.9 of the window's height, whatever the number of
  // rows.
  const height = useSheetHeight(contentHeight - CONTENT_HEIGHT_TITLE, 0.9);

  // Before the first `open` there is no sheet, so this does nothing and doesn't call `onClosed`.
  const close = (onClosed?: () => void) => sheet.current?.close(onClosed);
  useImperativeHandle(ref, () => ({ open: () => setOpenCount(count => count + 1), close }), []);
  // Also runs after the first mount, when the ref is still empty and nothing opens.
  useEffect(() => sheet.current?.open(), [openCount]);

  if (!openCount) {
    return null;
  }

  return (
    <BottomSheet ref={sheet} closeOnPressMask={closeOnPressMask} height={height} onClose={onClose}>
      {!!title && <SheetTitleBar containerStyle={styles.titleBar} title={title} onPress={() => close()} />}
      {rows.map(({ key, title: label, icon, color = AppTheme.colors.secondary, disabled, loading, ...row }, index) => (
        <View key={key} style={index > 0 && styles.separated}>
          <TouchableDebounce
            aria-busy={loading || undefined}
            disabled={disabled}
            style={[styles.row, { height: rowHeight }, disabled && styles.disabled]}
            onPress={() => (staysOpen || row.staysOpen ? onSelection?.(key) : close(() => onSelection?.(key)))}
          >
            {loading ? <Spinner style={styles.spinner} /> : <Icon color={color} icon={icon} />}
            <Text style={[styles.label, { color }]}>{label}</Text>
          </TouchableDebounce>
        </View>
      ))}
    </BottomSheet>
  );
}

/**
 * The negative margin makes up for the separator's border: three rows of 60 take 180 and not 182,
 * which keeps the computed height right.
 */
const styles = StyleSheet.create({
  titleBar: { height: TITLE_HEIGHT_PX },
  separated: { borderTopColor: AppColors.tertiary_grey_3, borderTopWidth: 1, marginTop: -1 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S24,
  },
  spinner: { width: AppSpaces.S24 },
  disabled: { opacity: 0.3 },
  label: { fontSize: FSize.S16 },
});
