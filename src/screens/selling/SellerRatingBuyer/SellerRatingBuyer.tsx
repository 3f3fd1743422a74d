import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Popup } from '@/components/Popup/Popup';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useRequestOutcome } from '@/hooks/requests/useRequestOutcome';
import { useUnsent } from '@/hooks/requests/useUnsent';
import {
  getListBadgeSellerRatingBuyerRequestAction,
  RatingSetOnAction,
  SellerRatingBuyerRequestAction,
} from '@/state/SellerRatingBuyerState/actions';
import { selectRatingState } from '@/state/SellerRatingBuyerState/selectors';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { showToastEx } from '@/utils/showToastEx';

import { useRatingChain } from '../parts/useRatingChain';

import { PlaceHolderRating } from './PlaceHolderRating';
import { type RatingChoices, RatingForm } from './RatingForm';

/** The code of a refused second rating of the same sale. */
const ALREADY_RATED_CODE = 409;

/** One side of a sale rates the other: the seller the buyer, or the buyer the seller. */
export function SellerRatingBuyer() {
  const [{ infoBuyerSelected, ratingType, productId, comeFrom }] = useState(useParams<'SellerRatingBuyer'>());
  const { listBadgeSellerRatingBuyer, loadingStatus, loadingStatusRating, errorRating } =
    useSelector(selectRatingState);
  const dispatch = useDispatch();
  const navigation = useStackNavigation();
  const { postpone } = useRatingChain();
  const [isShowPopop, setShowPopop] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [sent, setSent] = useState<RatingChoices>();
  const [unsent, setUnsent] = useState<RatingChoices>();
  const { keepFailed } = useUnsent(`rating/${infoBuyerSelected?.id}`, setUnsent);
  const isSending = loadingStatusRating === 'REQUEST';
  const onClose = hasFailed && !isSending ? postpone : undefined;
  // Badges are optional, so the form opens without them if they can't be loaded.
  const badges = listBadgeSellerRatingBuyer ?? (loadingStatus === 'FAILURE' ? [] : undefined);

  useEffect(() => {
    // A link can open the screen by its name alone.
    if (!infoBuyerSelected) {
      navigation.goBack();
      return;
    }
    dispatch(RatingSetOnAction());
    dispatch(getListBadgeSellerRatingBuyerRequestAction());
  }, [dispatch, navigation, infoBuyerSelected]);

  useBackButton(() => onClose?.());

  const isFromConfirmation = comeFrom === 'BuyerConfirm';

  useRequestOutcome(loadingStatusRating, showSuccess, () => {
    if (Number(errorRating?.code) === ALREADY_RATED_CODE) {
      // The rating that stands may be an older one, so this is no success.
      finish();
      showToastEx(errorRating?.message);
      navigation.goBack();
      return;
    }
    keepFailed(sent);
    setShowPopop(true);
    setFailed(true);
  });

  function finish() {
    keepFailed();
    if (productId && !isFromConfirmation) {
      emitter.emit(AppEvents.SELLING_PRODUCT_REFRESH_LIST);
    }
    // The item's page and the chat show the person's rating and whether the item is sold.
    emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD);
  }

  function showSuccess() {
    finish();
    navigation.replace('TransactionSuccessful', {
      ratingType: isFromConfirmation ? 'BUYER_RATING_SELLER' : ratingType,
    });
  }

  function onRatingToBuyer(choices: RatingChoices) {
    const { id: conversationId, userId: toUserId } = infoBuyerSelected;
    if (!isSending) {
      Keyboard.dismiss();
      setSent(choices);
      dispatch(SellerRatingBuyerRequestAction({ ...choices, conversationId, toUserId }));
    }
  }

  return (
    // Never flattened: toggling pointerEvents would re-parent the text field.
    <View collapsable={false} style={[styles.screen, isSending && styles.frozen]}>
      {badges && infoBuyerSelected ? (
        <RatingForm
          // It takes the unsent choices over only when it mounts.
          key={unsent ? 'unsent' : 'new'}
          initial={unsent}
          person={infoBuyerSelected}
          side={ratingType === 'BUYER_RATING_SELLER' ? 'bán' : 'mua'}
          badges={badges}
          isSending={isSending}
          onSend={onRatingToBuyer}
          onClose={onClose}
        />
      ) : (
        <PlaceHolderRating />
      )}
      {isShowPopop && (
        <Popup
          title="Đã xảy ra lỗi"
          messenger={errorRating?.message}
          typeMessenger="ERROR"
          onCancel={() => setShowPopop(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, frozen: { pointerEvents: 'none' } });
