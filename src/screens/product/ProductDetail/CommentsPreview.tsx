/*
 * Shows a product's comment count with one comment, and leads to the full list. One request with a
 * limit of 1 brings all of it: the total in `data`, the comment in `list`, and whether more exist
 * in `pageable`. It loads on mount, when the product changes, and when an event says that this
 * product's comments have changed.
 */
import { memo, useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Row, SeparatorLine, Text } from '@/components/DesignKit';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useFetchListingApi } from '@/hooks/requests/useFetchListingApi';
import { getCommentsOfProductService } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';

import { CommentRow } from '../parts/CommentRow';
import { ShowMoreComments } from '../parts/ShowMoreComments';
import { WriteCommentPill } from '../parts/WriteCommentPill';

/** The number of comments and the newest one, or an invitation to write the first. */
export const CommentsPreview = memo(function CommentsPreview(params: { productId: number; sellerId?: number }) {
  // Kept whole because the same object becomes the route params of `ViewComments`.
  const { productId } = params;
  const { excute, data, list, pageable } = useFetchListingApi(getCommentsOfProductService);
  // Its identity follows `productId`, which is what makes the effect below run again for another
  // product.
  const load = useCallback(() => excute({ productId, limit: 1, offset: 0 }), [excute, productId]);
  useEffect(load, [load]);
  // The ids are compared as text, since an event may carry "7" where the prop is 7. Events for
  // other products are ignored.
  useAppEvent(AppEvents.PRODUCT_COMMENTS_CHANGED, id => String(id) === String(productId) && load());

  // Undefined until an answer arrives, which is different from 0: only a known 0 invites the user
  // to write the first comment.
  const count = data?.commentNumber;
  const comment = list?.[0];
  const openComments = () => NavigationServices.navigate('ViewComments', params);

  // Has to come before the check for a missing comment, which would otherwise hide the invitation.
  if (count === 0) {
    return (
      <View style={styles.block}>
        <Text style={styles.heading}>Chưa có bình luận</Text>
        <WriteCommentPill title="Chạm để viết bình luận" onPress={openComments} />
      </View>
    );
  }
  // Covers the time before the first answer, so no placeholder is shown.
  if (!comment) {
    return null;
  }
  // A count of 7 gives "7 bình luận". If the count is missing, trimming removes the leading space
  // and leaves "bình luận".
  const heading = `${count ?? ''} bình luận`.trim();
  // The button for all comments needs `last` to be exactly false, so it stays hidden when the
  // paging information is missing.
  return (
    <View style={styles.block}>
      <View>
        <SeparatorLine />
        <Text style={styles.heading}>{heading}</Text>
        <CommentRow comment={comment}>
          {!!comment.replyCommentNumber && <ShowMoreComments title={`Xem ${comment.replyCommentNumber} đáp lại`} />}
        </CommentRow>
        {/* Lies over the comment instead of around it, because buttons can't be nested. */}
        <TouchableDebounce
          accessibilityLabel={`Xem ${heading}`}
          style={StyleSheet.absoluteFill}
          onPress={openComments}
        />
      </View>
      {pageable?.last === false && (
        <Row style={styles.seeAll}>
          <SeparatorLine style={styles.line} />
          <Button
            buttonStyle={styles.seeAllButton}
            height={AppSpaces.S40}
            title="Xem tất cả bình luận"
            titleStyle={styles.seeAllTitle}
            type="outline"
            onPress={openComments}
          />
          <SeparatorLine style={styles.line} />
        </Row>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S16 },
  heading: { fontSize: FSize.S12, fontWeight: '700', marginVertical: AppSpaces.S12 },
  seeAll: { marginTop: AppSpaces.S8 },
  line: { flex: 1 },
  seeAllButton: { borderColor: AppColors.tertiary_grey_2 },
  seeAllTitle: { fontSize: FSize.S12 },
});
