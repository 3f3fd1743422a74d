/*
 * Shows how many free boosts are left and, after a confirmation in a bottom sheet, spends one on
 * the item from the route. On mount it asks the store for the boost count and the running boosts;
 * these decide whether the button works and what the sheet contains. Control then runs from the
 * button to the sheet, from the sheet's agreement to the request, and on success to a profile
 * reload and the removal of this screen. The boost state is reset on the way out.
 */
import { useEffect, useRef } from 'react';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Back, Button, Header, Text } from '@/components/DesignKit';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useRequest } from '@/hooks/requests/useRequest';
import { UNEXPLAINED_FAILURE } from '@/models/ApiError';
import {
  BoostAProductFailureAction,
  BoostAProductRequestAction,
  BoostAProductSuccessAction,
  GetBoostProcessingRequestAction,
  ResetStateAction,
} from '@/state/BoostAProduct/actions';
import { watchedService } from '@/state/core/watchedService';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { InfoAlert } from '@/utils/functional/alerts';

import { ProductInfo } from '../parts/ProductInfo';

import { BoostInformation } from './BoostInformation';
import { contentHeight, ContentSheet } from './ContentSheet';

/**
 * Ties the boost call to its store actions, given in the order request, success, failure. Built
 * once outside the component, so it stays the same object across renders.
 */
const boost = watchedService([BoostAProductRequestAction, BoostAProductSuccessAction, BoostAProductFailureAction]);

/** Spends one of the seller's free boosts on an item. */
export function ConfirmBoostAProduct() {
  // The product may be missing, which is why its id is read with `?.` and checked before sending.
  const { productForBoost } = useParams<'ConfirmBoostAProduct'>();
  const dispatch = useDispatch();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  const sheet = useRef<BottomSheetRef>(null);

  const { getBoostProcessingStatus, numberOfBoosts, listProcessing } = useSelector(
    (state: RootState) => state.BoostAProduct,
  );
  useEffect(() => {
    dispatch(GetBoostProcessingRequestAction());
    // `void` discards what dispatch returns, since an effect's cleanup should return nothing. The
    // reset keeps the next visit from starting with this visit's data.
    return () => void dispatch(ResetStateAction());
  }, [dispatch]);
  // Counts as 0 until the number has loaded, and also if loading fails without an earlier number,
  // so the button stays disabled in both cases.
  const boostsLeft = numberOfBoosts?.numberOfBoost ?? 0;
  // Only the first running boost is used, in line with the sheet's note that one item can be
  // boosted at a time. An empty list gives undefined.
  const [cancelItem] = listProcessing;
  // With a boost to replace, the sheet has two cards and needs 132 + 2 × 94 = 320; with none it
  // needs 132 + 94 = 226.
  const sheetHeight = useSheetHeight(contentHeight(cancelItem ? 2 : 1));

  const { send, sending } = useRequest(boost, {
    name: 'Đẩy tin',
    id: productForBoost?.id,
    onSuccess() {
      // Asks for the profile again because a boost has just been spent, then drops this screen.
      dispatch(ProfileRequestAction());
      removeScreen();
    },
    // `||` also replaces an empty message, so the alert isn't left blank.
    showFailure: ({ message }) => InfoAlert('Lỗi', message || UNEXPLAINED_FAILURE),
  });
  // The request is sent from the close callback, so the sheet is out of the way before the
  // button's spinner or a failure alert appears. Without an id the sheet just closes.
  const agree = () => sheet.current?.close(() => productForBoost?.id && void send(productForBoost.id));

  // The sheet won't open during a request, which prevents a second boost from being confirmed. A
  // failed load of the boost info shows a line above the illustration but leaves the rest of the
  // screen in place.
  return (
    <SafeAreaView style={styles.screen}>
      <Header
        hideBottomSeparator
        leftComponent={<Back onPress={leave} />}
        centerComponent={
          <Text accessibilityRole="header" style={styles.title}>
            Còn <Text style={[styles.title, styles.count]}>{boostsLeft}</Text> lượt đẩy tin
          </Text>
        }
      />
      <ProductInfo product={productForBoost} />
      <ScrollView contentContainerStyle={styles.content}>
        {getBoostProcessingStatus === 'FAILURE' && <Text style={styles.failure}>Tải thông tin thất bại.</Text>}
        <Image source={ImagesAsset.boost_collection} resizeMode="contain" style={styles.illustration} />
        <BoostInformation />
      </ScrollView>
      <Button
        title="Sử dụng ngay"
        disabled={!boostsLeft}
        loading={sending}
        buttonStyle={styles.button}
        onPress={() => !sending && sheet.current?.open()}
      />
      <BottomSheet ref={sheet} closeOnDragDown closeOnPressMask height={sheetHeight} openDuration={250}>
        <ContentSheet
          boostItem={productForBoost}
          cancelItem={cancelItem}
          onAgreePress={agree}
          onClosePress={() => sheet.current?.close()}
        />
      </BottomSheet>
    </SafeAreaView>
  );
}

/**
 * Centred content suits the fixed-size illustration; the card below it stretches itself.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  title: { fontSize: FSize.S16, fontWeight: '700' },
  count: { color: AppColors.primary_green },
  content: { alignItems: 'center', gap: AppSpaces.S16, padding: AppSpaces.S16 },
  failure: { color: AppColors.error },
  illustration: { height: 176, width: 240 },
  button: { margin: AppSpaces.S16 },
});
