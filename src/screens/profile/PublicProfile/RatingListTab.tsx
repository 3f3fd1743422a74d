/*
 * Lists the written ratings of the profile's user, page by page, with a card for each one. The
 * user's id comes from the tab bar context and selects what the paged list loads, while PagedList
 * draws the rows and the empty view. Gaining focus folds the facts above the tabs, and pressing a
 * rater opens that person's own profile.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { EmptyList } from '@/components/CommonComponents';
import { Row, Text, UserNameCard } from '@/components/DesignKit';
import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { RatingMessageItem } from '@/models/PublicProfile';
import type { RouteId } from '@/models/routes/RouteId';
import { getRatingListService } from '@/services/profile/publicProfileServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppColors } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatDate } from '@/utils/formatDate';
import { NavigationServices } from '@/utils/NavigationServices';

import { usePublicProfileTabbar, useTabIndex } from './PublicProfileContext';

/**
 * The definition lives at module level, so it is created once and each mount uses the same one;
 * the user is passed in later as a parameter. With the key below, a rater with id 7 who appears as
 * buyer and as seller at the same time still gives two keys, one ending in true and one in false.
 */
const ratingList = createPagedList<RatingMessageItem, { userId: RouteId }>({
  types: '@@PublicProfileRatings/',
  limit: 10,
  // The id is the rater's, who may have rated several sales.
  keyOf: ({ id, createdAt, isBuyer }) => `${id} ${createdAt} ${isBuyer}`,
  service: getRatingListService,
});

/**
 * Kept outside the component so that the list gets the same function on each render.
 */
const renderRow = (rating: RatingMessageItem) => <RatingRow {...rating} />;

/** The written ratings that a user has received. */
export function RatingListTab() {
  // The screen only tests for index 0, so this tab and the product list can both report 1.
  useTabIndex(1);
  const { bottom } = useSafeAreaInsets();
  const { userId } = usePublicProfileTabbar();
  const ratings = usePagedList(ratingList, { userId });
  return (
    <PagedList
      contentContainerStyle={[styles.content, { paddingBottom: AppSpaces.S16 + bottom }]}
      emptyView={
        <EmptyList
          emptyImage={ImagesAsset.empty_review}
          imageStyle={styles.emptyImage}
          message="Người dùng chưa nhận được đánh giá nào."
          title="CHƯA CÓ ĐÁNH GIÁ"
        />
      }
      estimatedRowHeight={112}
      renderRow={renderRow}
      rowGap={AppSpaces.S8}
      source={ratings}
      style={styles.page}
    />
  );
}

/**
 * Uses push to put the rater's profile on top of this one, so that going back returns to this
 * list.
 */
function RatingRow({ id, avatar, fullname, createdAt, isBuyer, message }: RatingMessageItem) {
  // The same style goes to the tag and to its text: the View takes the border colour from it and
  // the Text the text colour.
  const side = isBuyer ? styles.bought : styles.sold;
  return (
    <View style={styles.card}>
      <Row style={styles.rater}>
        <UserNameCard
          avatar={avatar}
          containerStyle={styles.person}
          name={fullname}
          subContent={formatDate(createdAt, 'DD . MM . YYYY')}
          onIdPress={() => NavigationServices.push('PublicProfile', { userId: id })}
        />
        <View style={[styles.tag, side]}>
          <Text style={[styles.tagText, side]}>{isBuyer ? 'Mua' : 'Bán'}</Text>
        </View>
      </Row>
      {!!message && <Text>{message}</Text>}
    </View>
  );
}

/**
 * The page's background shows through the gaps between the white cards and so separates them.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.tertiary_grey_3, flex: 1 },
  content: { paddingTop: AppSpaces.S8 },
  emptyImage: { width: Dimens.width },
  card: { backgroundColor: AppColors.white, gap: AppSpaces.S12, padding: AppSpaces.S16 },
  rater: { gap: AppSpaces.S12 },
  person: { flex: 1 },
  tag: { borderRadius: AppSpaces.S12, borderWidth: 1, paddingHorizontal: AppSpaces.S12, paddingVertical: AppSpaces.S2 },
  tagText: { fontSize: FSize.S12, fontWeight: '600' },
  bought: { borderColor: AppColors.primary_green, color: AppColors.primary_green },
  sold: { borderColor: AppColors.error, color: AppColors.error },
});
