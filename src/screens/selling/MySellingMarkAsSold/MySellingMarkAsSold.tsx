/*
 * Lets a seller pick the person who bought an item, or state that it was sold elsewhere, and
 * confirm that in a sheet. The form keeps the choice as an id and the people as a paged list; the
 * list's length and status decide between the list, a loader, an error with a retry and an empty
 * state. The buttons under the list and in the empty state open the same sheet, whose mode and
 * buyer are worked out from the choice on each render.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, Header as CommonHeader, Loading, ShowError } from '@/components/CommonComponents';
import { Button } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import type { BottomSheetRef } from '@/components/sheets/BottomSheet';
import { useParams } from '@/hooks/navigation/useParams';
import { usePagedList } from '@/hooks/requests/usePagedList';
import { AppSpaces } from '@/theme/sizes';

import { CandidateList, candidateList, OTHER_ID } from './CandidateList';
import { MarkAsSoldConfirmSheet } from './MarkAsSoldConfirmSheet';
import { SoldItemCard } from './SoldItemCard';

export function MySellingMarkAsSold() {
  const { productId } = useParams<'MySellingMarkAsSold'>();

  return (
    <Page>
      <CommonHeader title="Hoàn tất mua bán" />
      {/* A choice made for one item must not carry over to another. */}
      <SaleForm key={productId} productId={productId} />
    </Page>
  );
}

function SaleForm({ productId }: { productId: number }) {
  const candidates = usePagedList(candidateList, productId ? { productId } : undefined);
  // Undefined until something is chosen, which keeps the button under the list disabled. With
  // three people listed, choosing OTHER_ID turns the sheet's mode to OUT_APP; an empty list gives
  // OUT_APP without a choice.
  const [choice, setChoice] = useState<number>();
  const sheet = useRef<BottomSheetRef>(null);
  // Until the list has a status, an item with an id counts as loading, so the loader shows at
  // once. Without an id the default is SUCCESS, which leads an empty list to the empty state
  // rather than to a loader that never ends.
  const { list, status = productId ? 'REQUEST' : 'SUCCESS' } = candidates;
  const isLoading = status === 'REQUEST';
  const openSheet = () => sheet.current?.open();

  return (
    <>
      <SoldItemCard productId={productId} />
      <View style={styles.fill}>
        {list.length > 0 && (
          // Hidden rather than unmounted while a page loads, which keeps its scroll position.
          <View aria-hidden={isLoading} collapsable={false} style={[styles.fill, isLoading && styles.hidden]}>
            <CandidateList source={candidates} choice={choice} onChoose={setChoice} />
            <Button
              title="Xác nhận đã bán"
              disabled={choice === undefined}
              buttonStyle={styles.confirm}
              onPress={openSheet}
            />
          </View>
        )}
        {isLoading && <Loading containerStyle={StyleSheet.absoluteFill} />}
        {!list.length && status === 'FAILURE' && <ShowError error={candidates.error} onPress={candidates.retry} />}
        {!list.length && status === 'SUCCESS' && (
          <EmptyList
            emptyImage={ImagesPNG.buyer_empty}
            title="Không tìm thấy người mua"
            message={'Bạn đã bán mặt hàng bên ngoài ứng dụng?\nBấm để xác nhận.'}
            buttonText="Xác nhận đã bán"
            onPress={openSheet}
          />
        )}
      </View>
      <MarkAsSoldConfirmSheet
        ref={sheet}
        mode={list.length && choice !== OTHER_ID ? 'IN_APP' : 'OUT_APP'}
        productId={productId}
        buyerSelected={list.find(({ id }) => id === choice)}
      />
    </>
  );
}

/**
 * In `hidden`, opacity and pointerEvents belong together: with opacity alone the invisible list
 * and button would still take taps.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { opacity: 0, pointerEvents: 'none' },
  confirm: { margin: AppSpaces.S16 },
});
