/*
 * Wraps PagedList with the views that the seller's own lists share: empty, loading, error and an
 * optional request to rate the app. Rows, row height and the empty texts come from the caller,
 * while data, errors and refreshing come from `source`.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, ShowError } from '@/components/CommonComponents';
import type { EmptyListProps } from '@/components/feedback/EmptyList';
import { PagedList } from '@/components/lists/PagedList';
import type { MySellingListModel } from '@/models/products';
import { SetRatingLineAction } from '@/state/RateApp/actions';
import type { RootState } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { MyListPlaceHolder } from './MyListPlaceHolder';
import { RateAppInLine } from './RateAppInLine';
import type { useListings } from './useListings';

interface ListingListProps {
  /**
   * Derived from the hook, so the prop follows whatever `useListings` returns.
   */
  source: ReturnType<typeof useListings>;
  renderRow: (item: MySellingListModel) => ReactElement;
  estimatedRowHeight: number;
  /**
   * Spread after the default picture, so a caller can replace that as well as the texts.
   */
  empty: EmptyListProps;
}

/** What the selling list and the hidden list have in common. */
export function ListingList({ source, empty, ...listProps }: ListingListProps) {
  const dispatch = useDispatch();
  // While this is falsy the list gets no rating header.
  const asksForRating = useSelector((state: RootState) => state.RateApp.availableReviewInsideListing);
  const emptyView = <EmptyList emptyImage={ImagesPNG.box_empty} {...empty} />;

  // If the source already reports `emptyData`, loading shows the empty view instead of row
  // placeholders. Both error views retry with `refresh`, including the one for a failed further
  // page.
  return (
    <PagedList
      {...listProps}
      source={source}
      ListHeaderComponent={
        asksForRating && (
          <RateAppInLine
            onPrimaryPress={() => NavigationServices.navigate('OnboardReviewApp')}
            onSecondaryPress={() => dispatch(SetRatingLineAction(undefined))}
          />
        )
      }
      loadingView={source.emptyData ? emptyView : <MyListPlaceHolder />}
      emptyView={emptyView}
      errorView={<ShowError error={source.error} onPress={source.refresh} />}
      loadMoreErrorView={<ShowError error={source.error} containerStyle={styles.underRows} onPress={source.refresh} />}
    />
  );
}

/**
 * The error under existing rows needs a height of its own. `flexBasis: 'auto'` makes the layout
 * use that height, because any other basis would take precedence over it.
 */
const styles = StyleSheet.create({ underRows: { height: 400, flexBasis: 'auto' } });
