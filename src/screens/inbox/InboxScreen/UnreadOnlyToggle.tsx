import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Button } from '@/components/DesignKit';
import { SetViewOnlyUnread } from '@/state/InboxReducer/actions';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

const COUNT_OF_TAB = { ALL: 'total', BUYING: 'buying', SELLING: 'selling' } as const;

const selectCount = ({ InboxReducer: { unreadConversationNumbers, screenFocused } }: RootState) =>
  unreadConversationNumbers[COUNT_OF_TAB[screenFocused]] ?? 0;

export const selectViewOnlyUnread = (state: RootState) => state.InboxReducer.viewOnlyUnread;

/** How much of a list's bottom the toggle covers; 0 while it is hidden. */
export const selectToggleHeight = (state: RootState) =>
  selectCount(state) > 0 || selectViewOnlyUnread(state) ? AppSpaces.S48 : 0;

export function UnreadOnlyToggle() {
  const dispatch = useDispatch();
  const count = useSelector(selectCount);
  const isOn = useSelector(selectViewOnlyUnread);
  const height = useSelector(selectToggleHeight);
  if (!height) {
    return null;
  }
  return (
    <Button
      title={`Xem ${count} tin chưa đọc`}
      accessibilityRole="switch"
      aria-checked={isOn}
      height={height}
      buttonColor={isOn ? AppColors.primary_green : AppColors.black}
      buttonStyle={styles.button}
      titleStyle={styles.title}
      onPress={() => dispatch(SetViewOnlyUnread(!isOn))}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    bottom: AppSpaces.S16,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.25)',
    paddingHorizontal: AppSpaces.S24,
    position: 'absolute',
  },
  title: { color: AppColors.white },
});
