/*
 * Loads the details of a claimed sale by conversation and lets the user accept or deny being the
 * buyer. Accepting replaces this screen with the one for rating the seller; denying sends a
 * request and goes back once it succeeds. The load and the denial have separate statuses and
 * separate errors in the same rating state. Putting the question off is offered only after one of
 * the two has failed, so until then the user is expected to answer.
 */
import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { FadeInView, Loading, ShowError, TouchableDebounce } from '@/components/CommonComponents';
import { Button, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { Popup } from '@/components/Popup/Popup';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useRequestOutcome } from '@/hooks/requests/useRequestOutcome';
import {
  BuyerRejectRatingAction,
  RatingGetConfirmDetailRequestAction,
  RatingSetOnAction,
} from '@/state/SellerRatingBuyerState/actions';
import { selectRatingState } from '@/state/SellerRatingBuyerState/selectors';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { useRatingChain } from '../parts/useRatingChain';

import { PurchaseSummary } from './PurchaseSummary';

/** Asks whether the user really bought an item that its seller marked as sold to them. */
export function BuyerConfirm() {
  // State keeps the params of the first render, so later changes to the route's params don't
  // switch the purchase under the user.
  const [{ conversationId, sellerUserId }] = useState(useParams<'BuyerConfirm'>());
  // `detail` falls back to an empty object, so `onAccept` can read the seller's fields without a
  // check.
  const {
    buyerConfirmDetailInfo: detail = {},
    buyerConfirmDetaiLoadingStatus: status,
    errorConfirmDetail,
    rejectRatingRequestStatus,
    error,
  } = useSelector(selectRatingState);
  const dispatch = useDispatch();
  const navigation = useStackNavigation();
  // Both ways out that don't deny the purchase go through this hook: `handOver` when the next
  // screen carries on, `postpone` when the user puts it off.
  const { handOver, postpone } = useRatingChain();
  const [isShowPopop, setShowPopop] = useState(false);
  // Kept apart from the popup's flag because it stays true once the popup is closed. The button
  // for later would otherwise vanish with the popup.
  const [hasDenialFailed, setDenialFailed] = useState(false);
  // Disables accepting and shows a spinner on the other answer, so the two can't be sent together.
  const isDenying = rejectRatingRequestStatus === 'REQUEST';
  const canPostpone = status === 'FAILURE' || hasDenialFailed;

  // Before the first paint, which would otherwise show the previous purchase.
  useLayoutEffect(() => {
    // Goes ahead of the load, so that nothing it sets can overwrite the status of the request that
    // follows.
    dispatch(RatingSetOnAction());
    dispatch(RatingGetConfirmDetailRequestAction(conversationId));
  }, [dispatch, conversationId]);

  // Until something has failed, the handler returns false and postpones nothing.
  useBackButton(() => canPostpone && postpone());

  // A successful denial leaves the screen. A failed one stays here, opens the popup and unlocks
  // postponing, while the answers remain for another try.
  useRequestOutcome(rejectRatingRequestStatus, navigation.goBack, () => {
    setShowPopop(true);
    setDenialFailed(true);
  });

  function onAccept() {
    // Must come before the navigation, since `replace` takes this screen off the stack.
    handOver();
    // With `replace`, going back from the rating doesn't return to this question. The
    // conversation's id is passed as `id`, and the seller's id is turned into a number.
    navigation.replace('SellerRatingBuyer', {
      infoBuyerSelected: {
        id: conversationId,
        userId: Number(sellerUserId),
        fullname: detail.sellerName,
        avatar: detail.sellerAvatar,
      },
      ratingType: 'BUYER_RATING_SELLER',
      comeFrom: 'BuyerConfirm',
    });
  }

  // Any status other than success or failure shows the spinner, which covers the moment before the
  // request starts. A failed load is retried from the error view, while the popup shows the
  // denial's own `error`.
  return (
    <Page>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          Bạn là người mua mặt hàng này?
        </Text>
        {status === 'SUCCESS' ? (
          <FadeInView style={styles.fill}>
            <PurchaseSummary detail={detail} />
            <View style={styles.answers}>
              <Button title="Tôi là người mua" height={40} disabled={isDenying} onPress={onAccept} />
              <TouchableDebounce
                accessibilityLabel="Không phải tôi"
                loading={isDenying}
                loadingProps={{ color: AppTheme.colors.secondary }}
                style={styles.deny}
                onPress={() => dispatch(BuyerRejectRatingAction(conversationId))}
              >
                <Text style={styles.denyText}>Không phải tôi</Text>
              </TouchableDebounce>
            </View>
          </FadeInView>
        ) : status === 'FAILURE' ? (
          <ShowError
            error={errorConfirmDetail}
            containerStyle={styles.error}
            onPress={() => dispatch(RatingGetConfirmDetailRequestAction(conversationId))}
          />
        ) : (
          <Loading />
        )}
      </ScrollView>
      {canPostpone && <Button type="clear" title="Để sau" buttonStyle={styles.postpone} onPress={postpone} />}
      {isShowPopop && (
        <Popup
          title="Đã xảy ra lỗi"
          messenger={error?.message}
          typeMessenger="ERROR"
          onCancel={() => setShowPopop(false)}
        />
      )}
    </Page>
  );
}

/**
 * `flexGrow` on the content and on the answers pushes the buttons to the bottom of a tall screen,
 * yet lets a long summary scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  fill: { flexGrow: 1 },
  title: { fontSize: FSize.S32, fontWeight: '700', margin: AppSpaces.S16 },
  error: { flexBasis: 0 },
  answers: {
    flexGrow: 1,
    gap: AppSpaces.S12,
    justifyContent: 'flex-end',
    paddingBottom: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
  },
  deny: {
    alignItems: 'center',
    borderColor: AppColors.primary_pink,
    borderRadius: AppSpaces.S20,
    borderWidth: 1,
    height: AppSpaces.S40,
    justifyContent: 'center',
  },
  denyText: { color: AppColors.primary_pink, fontWeight: '600' },
  postpone: { marginBottom: AppSpaces.S8 },
});
