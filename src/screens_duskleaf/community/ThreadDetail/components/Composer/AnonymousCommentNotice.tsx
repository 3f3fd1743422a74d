/*
 * Tells the writer that the comment will be anonymous, until the banner is closed. The closing is
 * kept in the Redux store and not in the component, so the notice stays away when it is mounted
 * again.
 */
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ProductStatusReasonBanner } from '@/components/product/ProductStatusReasonBanner';
import { ForumHelperSetCommentAction } from '@/state/ForumHelper/actions';
import { showHelperCommentSelector } from '@/state/selectors';

/** Shown in anonymous threads until it is closed once. */
export function AnonymousCommentNotice() {
  const dispatch = useDispatch();
  // True means closed, whatever the selector's name suggests. Any other value, also undefined,
  // shows the banner.
  const isClosed = useSelector(showHelperCommentSelector.selector, showHelperCommentSelector.equalityFn) === true;
  return isClosed ? null : (
    <ProductStatusReasonBanner
      colorTheme="GREEN"
      reason="Bình luận của bạn sẽ được ẩn danh."
      style={styles.notice}
      onPressClose={() => dispatch(ForumHelperSetCommentAction(true))}
    />
  );
}

const styles = StyleSheet.create({ notice: { marginTop: 0 } });
