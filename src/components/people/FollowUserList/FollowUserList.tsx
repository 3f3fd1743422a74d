import { type ReactElement, useCallback, useMemo } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

import { EmptyList } from '@/components/feedback/EmptyList';
import { PagedList } from '@/components/lists/PagedList';
import { type FollowListItem, offersFollow } from '@/models/FollowListItem';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { AppColors, AppTheme } from '@/theme/colors';

import { FollowUserRow } from './FollowUserRow';

export interface ListedUser extends FollowListItem {
  blockUserId?: number;
}

interface FollowUserListProps<Row> {
  datas: Row[];
  /** Called when the row's button is pressed. */
  onRightPress: (row: Row) => void;
  onItemPressed?: (row: Row) => void;
  /** When given, every row has a "more" button. */
  onThreeDotsPressd?: (row: Row) => void;
  /** The button's text and look, unless the row offers to follow. */
  primaryText?: string;
  rightButtonPrimaryStyle?: StyleProp<ViewStyle>;
  rightTextColorPrimary?: ColorValue;
  /** The button's text and look on a row that offers to follow. */
  secondaryText?: string;
  rightButtonSecondaryStyle?: StyleProp<ViewStyle>;
  rightTextColorSecondary?: ColorValue;
  /** The users whose button shows a spinner and ignores presses. */
  userIdsInteracting?: number[];
  refreshing?: boolean;
  /** Without it the list can't be pulled. */
  onRefresh?: () => void;
  onEndReached?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
}

const outlined: ViewStyle = { borderColor: AppTheme.colors.tertiary, borderWidth: 1 };
const filled: ViewStyle = { backgroundColor: AppTheme.colors.primary };
const ignore = () => undefined;

const idOf = ({ userId, followUserId, blockUserId }: ListedUser) => userId ?? followUserId ?? blockUserId ?? 0;

/** Somebody who moved to the next page while the user scrolled is sent twice. */
function withoutRepeats<Row extends ListedUser>(datas: Row[]): Row[] {
  const seen = new Set<number>();
  return datas.filter(row => !seen.has(idOf(row)) && seen.add(idOf(row)));
}

/** A list of people with a button on each row, such as followers or blocked users. */
export function FollowUserList<Row extends ListedUser>({
  datas,
  onRightPress,
  onItemPressed,
  onThreeDotsPressd,
  primaryText = 'Bỏ quan tâm',
  rightButtonPrimaryStyle = outlined,
  rightTextColorPrimary = AppTheme.colors.secondary,
  secondaryText = 'Quan tâm',
  rightButtonSecondaryStyle = filled,
  rightTextColorSecondary = AppColors.black,
  userIdsInteracting,
  refreshing,
  onRefresh,
  onEndReached = ignore,
  containerStyle,
  ListHeaderComponent,
  ListFooterComponent,
}: FollowUserListProps<Row>) {
  const list = useMemo(() => withoutRepeats(datas), [datas]);

  const pressButton = useLatestCallback(onRightPress);
  const pressRow = useLatestCallback((row: Row) => onItemPressed?.(row));
  const pressMore = useLatestCallback((row: Row) => onThreeDotsPressd?.(row));
  const isPressable = !!onItemPressed;
  const hasMore = !!onThreeDotsPressd;

  const renderRow = useCallback(
    (row: Row) => {
      const canFollow = offersFollow(row);
      return (
        <FollowUserRow
          row={row}
          buttonText={canFollow ? secondaryText : primaryText}
          buttonStyle={canFollow ? rightButtonSecondaryStyle : rightButtonPrimaryStyle}
          textColor={canFollow ? rightTextColorSecondary : rightTextColorPrimary}
          loading={userIdsInteracting?.includes(idOf(row))}
          onButtonPress={pressButton}
          onPress={isPressable ? pressRow : undefined}
          onMorePress={hasMore ? pressMore : undefined}
        />
      );
    },
    [
      primaryText,
      rightButtonPrimaryStyle,
      rightTextColorPrimary,
      secondaryText,
      rightButtonSecondaryStyle,
      rightTextColorSecondary,
      userIdsInteracting,
      pressButton,
      pressRow,
      pressMore,
      isPressable,
      hasMore,
    ],
  );

  return (
    <PagedList
      source={{
        list,
        keyOf: idOf,
        status: 'SUCCESS',
        refreshing,
        refresh: onRefresh ?? ignore,
        loadMore: onEndReached,
        retry: onEndReached,
      }}
      renderRow={renderRow}
      refreshControlProps={onRefresh ? undefined : null}
      emptyView={<EmptyList title="DANH SÁCH TRỐNG" />}
      contentContainerStyle={containerStyle}
      ListHeaderComponent={ListHeaderComponent}
      ListFooterComponent={list.length ? ListFooterComponent : null}
    />
  );
}
