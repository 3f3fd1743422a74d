/*
 * Renders a titled section of pressable menu rows from a plain array. The section keeps the
 * heading props for itself and passes the remaining ones to each row, where the row's `type`
 * decides which of two layouts draws it. Both layouts report a press by handing the original row
 * object back to `onPressedItem`, so the caller decides what a row does. Counters that change at
 * run time arrive as props of the section, not inside the rows, so the array can stay constant
 * while they change.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon, type IconName } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface ListDataRow {
  /**
   * Serves as the React key, so it must be unique within one `childList`.
   */
  id: string;
  /** HELP shows a dot for unread replies; BIDDING shows the number of auctions won. */
  type?: 'HELP' | 'BIDDING';
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  subTitle?: string;
  leftIcon?: IconName;
  rightIcon?: IconName;
  /**
   * Hides the icon at the right end, and then `rightIcon` has no effect.
   */
  noRight?: boolean;
  noBottomBorder?: boolean;
  /**
   * Shown as a badge from 1 upwards. Zero and undefined show no badge, and rows of type HELP
   * ignore the value.
   */
  noteNumber?: number;
}

export interface ListDataHeaderComponentProps<Row extends ListDataRow = ListDataRow> {
  /**
   * The section is memoized and compares props by identity, so pass a new array to show a change.
   * Editing the same array in place does not re-render the section.
   */
  childList: readonly Row[];
  onPressedItem: (row: Row) => void;
  header?: string;
  headerStyle?: StyleProp<ViewStyle>;
  textHeaderStyle?: StyleProp<TextStyle>;
  textItemStyle?: StyleProp<TextStyle>;
  textSubTitleStyle?: StyleProp<TextStyle>;
  feedbackUnreadNumber?: number;
  biddingCartNumber?: number;
}

type RowProps = Omit<ListDataHeaderComponentProps, 'childList'> & { row: ListDataRow };

/**
 * Draws rows with type HELP and rows without a type. Only the upper part is pressable: the
 * subtitle and the bottom line lie outside the touchable.
 */
function MenuRow({ row, onPressedItem, textItemStyle, textSubTitleStyle, feedbackUnreadNumber }: RowProps) {
  // A HELP row signals unread replies with its dot, so its badge is forced to 0 and thereby
  // hidden. For other rows, 9 shows as "9" and 10 as "9+". The `!!` below matters because a bare 0
  // inside a `View` would be rendered as text, which React Native rejects.
  const note = row.type === 'HELP' ? 0 : row.noteNumber;
  return (
    <View style={styles.row}>
      <TouchableDebounce
        onPress={() => onPressedItem(row)}
        style={[styles.pressable, !!row.subTitle && styles.aboveSubTitle]}
      >
        {row.leftIcon && <Icon icon={row.leftIcon} color={AppTheme.colors.secondary} style={styles.leftIcon} />}
        <Text style={[styles.title, textItemStyle, row.titleStyle]}>{row.title}</Text>
        {!!note && (
          <View style={styles.note}>
            <Text style={styles.noteText}>{note > 9 ? '9+' : note}</Text>
          </View>
        )}
        {!row.noRight && <Icon icon={row.rightIcon || 'chevron_right'} color={AppTheme.colors.secondary} />}
        {row.type === 'HELP' && !!feedbackUnreadNumber && (
          <View accessible accessibilityLabel="Có phản hồi chưa đọc" accessibilityRole="image" style={styles.dot} />
        )}
      </TouchableDebounce>
      {!!row.subTitle && <Text style={[styles.subTitle, textSubTitleStyle]}>{row.subTitle}</Text>}
      {!row.noBottomBorder && <View style={styles.line} />}
    </View>
  );
}

/**
 * Has a fixed look: it uses only the title of the row and ignores its subtitle, icons,
 * `titleStyle`, `noRight` and `noBottomBorder`. The count is printed in full, without the "9+"
 * limit, and is left out when it is 0 or undefined.
 */
function BiddingRow({ row, onPressedItem, textItemStyle, biddingCartNumber }: RowProps) {
  return (
    <TouchableDebounce
      noDebounce
      onPress={() => onPressedItem(row)}
      style={[styles.row, styles.pressable, styles.bidding]}
    >
      <Icon icon="bidding_icon" size="small" color={AppTheme.colors.secondary} style={styles.biddingIcon} />
      <Text style={[styles.title, styles.biddingTitle, textItemStyle]}>{row.title}</Text>
      {!!biddingCartNumber && <Text style={styles.biddingNumber}>{biddingCartNumber}</Text>}
      <Icon icon="chevron_right" color={AppTheme.colors.secondary} />
      <View style={styles.line} />
    </TouchableDebounce>
  );
}

/** A section of a settings screen: a small heading and a column of menu rows. */
export const ListDataHeaderComponent = memo(function ListDataHeaderComponent<Row extends ListDataRow>({
  childList,
  header,
  headerStyle,
  textHeaderStyle,
  ...others
}: ListDataHeaderComponentProps<Row>) {
  return (
    <View style={styles.list}>
      {!!header && (
        <View style={[styles.header, headerStyle]}>
          <Text accessibilityRole="header" style={[styles.headerText, textHeaderStyle]}>
            {header}
          </Text>
        </View>
      )}
      {childList.map(row => {
        // A row without a type falls through to `MenuRow`, as would a newly added type that gets
        // no case here.
        const RowOfType = row.type === 'BIDDING' ? BiddingRow : MenuRow;
        // The cast drops the generic `Row` from the handler's type. Each row passed down is an
        // element of `childList`, so the handler still receives the type it expects.
        return <RowOfType key={row.id} {...(others as Omit<RowProps, 'row'>)} row={row} />;
      })}
    </View>
  );
}) as <Row extends ListDataRow>(props: ListDataHeaderComponentProps<Row>) => React.ReactNode;

/**
 * Later entries of a style array win, so `bidding` must come after `row` and `pressable` to
 * replace their `minHeight` and `flexGrow`. The dot and the line are positioned absolutely and
 * take no space in the layout.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  header: { paddingBottom: AppSpaces.S4, paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S16 },
  headerText: { color: AppTheme.colors.tertiary, fontSize: FSize.S12, fontWeight: '500' },
  row: { marginHorizontal: AppSpaces.S16, minHeight: 60 },
  pressable: { alignItems: 'center', flexDirection: 'row', flexGrow: 1 },
  aboveSubTitle: { paddingTop: AppSpaces.S4 },
  leftIcon: { marginRight: AppSpaces.S8 },
  title: { color: AppTheme.colors.secondary, flex: 1, fontSize: FSize.S14, fontWeight: '600' },
  note: {
    alignItems: 'center',
    backgroundColor: AppTheme.colors.primary,
    borderRadius: AppSpaces.S10,
    justifyContent: 'center',
    minWidth: AppSpaces.S18,
    paddingHorizontal: AppSpaces.S4,
  },
  noteText: { color: AppTheme.colors.secondary, fontSize: FSize.S12, fontWeight: '600' },
  dot: {
    backgroundColor: AppTheme.colors.primary,
    borderRadius: AppSpaces.S4,
    height: AppSpaces.S8,
    position: 'absolute',
    right: AppSpaces.S20,
    top: AppSpaces.S26,
    width: AppSpaces.S8,
  },
  subTitle: { color: AppTheme.colors.tertiary, fontSize: FSize.S12, fontWeight: '500', paddingBottom: AppSpaces.S8 },
  line: {
    backgroundColor: AppTheme.colors.tertiary_light,
    bottom: 0,
    height: 1,
    left: 0,
    position: 'absolute',
    right: 0,
  },
  bidding: { flexGrow: 0, minHeight: AppSpaces.S56 },
  biddingIcon: { margin: AppSpaces.S4 },
  biddingTitle: { marginLeft: AppSpaces.S8 },
  biddingNumber: { color: AppTheme.colors.secondary, fontSize: FSize.S14, fontWeight: 'bold' },
});
