/*
 * A sheet that peeks from the bottom with a summary of an item's offers and opens to the full
 * list. Its header adapts to the viewer: the owner reads how many people made an offer, a buyer
 * sees his own price or an invitation to name one. The rows come from a paged list that is loaded
 * when the sheet opens and again when an event reports a new offer. That event may also bring the
 * viewer's new price before the parent knows it.
 */
import { type Ref, useCallback, useEffect, useState } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';

import { EmptyList, TouchableDebounce } from '@/components/CommonComponents';
import { Button, Row, SeparatorLine, Text, UserNameCard } from '@/components/DesignKit';
import { PagedList } from '@/components/lists/PagedList';
import { useChanged } from '@/hooks/lifecycle/useChanged';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { PublicOffer } from '@/models/PublicOffer';
import { checked } from '@/services/checked';
import { getPublicOffersService } from '@/services/offers/offerServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppColors } from '@/theme/colors';
import { lineBreak } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { formatMoneyVND } from '@/utils/formatting';
import { NavigationServices } from '@/utils/NavigationServices';

import { PeekingSheet, type PeekingSheetRef } from './PeekingSheet';

interface DropPriceListSheetProps {
  ref?: Ref<PeekingSheetRef>;
  productId: number;
  isOwner: boolean;
  /**
   * Controls only the offer button and the invitation; a buyer who has already made an offer keeps
   * his summary without it.
   */
  canOffer: boolean;
  joinedDropPriceNumber: number;
  /** The viewer's own offer, or 0. */
  offerPrice: number;
  /**
   * Called by the button in the header; the sheet itself doesn't submit offers.
   */
  onPressOfferHandle: () => void;
  onHeaderLayout: ViewProps['onLayout'];
}

/**
 * Created once for the module, so every sheet shares this store, and a sheet for another product
 * finds the former rows in it until its own reload replaces them.
 */
const publicOfferList = createPagedList<PublicOffer, { productId: number }>({
  types: '@@PublicOffers/',
  limit: 20,
  // One person may appear with several prices, so the user id alone isn't unique: user 5 with
  // 100000 gets "5_100000".
  keyOf: ({ userId, offerPrice }) => `${userId}_${offerPrice}`,
  service: checked(getPublicOffersService),
});

/**
 * The sheet is told these heights and doesn't derive them from the content, so adjust them when
 * the header's text or spacing changes.
 */
const DIVIDER_HEIGHT_PX = 56;
const OWNER_HEADER_HEIGHT_PX = 100;
const BUYER_HEADER_HEIGHT_PX = 116;

export function DropPriceListSheet(props: DropPriceListSheetProps) {
  const { ref, productId, isOwner, canOffer, joinedDropPriceNumber } = props;
  const { offerPrice, onPressOfferHandle, onHeaderLayout } = props;
  const [isOpen, setOpen] = useState(false);
  // A local copy, because the event below can change the price ahead of the prop. A later change
  // of the prop overwrites it.
  const [ownPrice, setOwnPrice] = useState(offerPrice);
  useChanged(offerPrice, setOwnPrice);
  const offers = usePagedList(publicOfferList);
  const { reload } = offers;

  // A closed sheet requests nothing. Each opening loads the list afresh, and so does a change of
  // product while it is open.
  useEffect(() => {
    if (isOpen) {
      reload({ productId });
    }
  }, [isOpen, productId, reload]);

  // The payload is either an object with product id and price or a bare price, which is taken to
  // be for this product: 150000 becomes { productId, price: 150000 }. An event without a price
  // still reloads the list but keeps the known own price.
  useAppEvent(AppEvents.REFRESH_DROP_PRICE_LIST, payload => {
    const offer = payload && typeof payload === 'object' ? payload : { productId, price: payload };
    if (String(offer.productId) === String(productId)) {
      reload({ productId });
      setOwnPrice(offer.price || ownPrice);
    }
  });

  // Changes only with isOwner, so the list isn't given a new row renderer on every render.
  const renderRow = useCallback((offer: PublicOffer) => <PublicOfferRow offer={offer} isOwner={isOwner} />, [isOwner]);

  // False only for a buyer who can't make an offer and hasn't made one. The header then shrinks to
  // the divider's 56; otherwise it is 100 for the owner and 116 for a buyer.
  const hasSummary = isOwner || canOffer || !!ownPrice;
  const summaryHeight = isOwner ? OWNER_HEADER_HEIGHT_PX : BUYER_HEADER_HEIGHT_PX;
  const header = (
    <>
      <Row style={styles.summary}>
        {isOwner ? (
          <Text style={styles.sentence}>
            Có <Text style={styles.figure}>{joinedDropPriceNumber}</Text> người trả giá cho mặt hàng của bạn.{' '}
            <Text style={styles.bold}>Kéo lên để xem danh sách!</Text>
          </Text>
        ) : (
          hasSummary && <BuyerSentence ownPrice={ownPrice} />
        )}
        {canOffer && <Button title="Trả giá" iconName="price_tag" height={40} onPress={onPressOfferHandle} />}
      </Row>
      <Row style={styles.divider}>
        <SeparatorLine style={styles.fill} />
        <TouchableDebounce aria-expanded={isOpen} style={styles.pill} onPress={() => setOpen(true)}>
          <Text style={styles.pillTitle}>Danh sách trả giá</Text>
        </TouchableDebounce>
        <SeparatorLine style={styles.fill} />
      </Row>
    </>
  );

  // Both the pill and the sheet's own gesture end in setOpen, so isOpen stays the one source for
  // loading and position. The list waits for a status from the store, so its empty view doesn't
  // show before any load has begun.
  return (
    <PeekingSheet
      ref={ref}
      header={header}
      headerHeight={hasSummary ? summaryHeight : DIVIDER_HEIGHT_PX}
      isOpen={isOpen}
      onOpenChange={setOpen}
      onHeaderLayout={onHeaderLayout}
    >
      {offers.status && (
        <PagedList
          source={offers}
          renderRow={renderRow}
          estimatedRowHeight={65}
          emptyView={
            <EmptyList
              title="Chưa có người trả giá"
              message={isOwner || canOffer ? 'Hãy là người trả giá đầu tiên nào.' : undefined}
            />
          }
          ListFooterComponent={null}
          onEndReached={offers.loadNext}
        />
      )}
    </PeekingSheet>
  );
}

/**
 * A price of 0 means no offer yet and gives the invitation.
 */
function BuyerSentence({ ownPrice }: { ownPrice: number }) {
  return ownPrice ? (
    <Text style={styles.sentence}>
      {'Bạn đã trả giá mặt hàng này\n'}
      <Text style={styles.price}>{formatMoneyVND(ownPrice)}</Text>
    </Text>
  ) : (
    <Text style={styles.sentence}>
      {`Bạn trả giá bao nhiêu cho${lineBreak}mặt hàng này? `}
      <Text style={styles.bold}>Trả giá ngay.</Text>
    </Text>
  );
}

/**
 * Only the owner gets the contact button, and a press does nothing when the offer has no
 * conversation. A missing price is shown as 0.
 */
function PublicOfferRow({ offer, isOwner }: { offer: PublicOffer; isOwner: boolean }) {
  const { avatar, fullname, offerPrice, conversationId } = offer;
  return (
    <Row style={styles.row}>
      <Row style={styles.offer}>
        <UserNameCard avatar={avatar} name={fullname} containerStyle={styles.person} />
        <Text style={styles.price}>{formatMoneyVND(offerPrice ?? 0)}</Text>
      </Row>
      {isOwner && (
        <Button
          title="Liên hệ"
          height="32"
          onPress={() => conversationId && NavigationServices.push('Chat', { inboxId: conversationId })}
        />
      )}
    </Row>
  );
}

/**
 * The summary takes the height that the divider leaves over, so the header fills whichever of the
 * fixed heights applies, and the divider stays at its bottom.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  summary: { flex: 1, gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16 },
  sentence: { flex: 1 },
  bold: { fontWeight: '700' },
  figure: { color: AppColors.primary_green, fontWeight: '700' },
  price: { color: AppColors.primary_green, fontSize: FSize.S16, fontWeight: '700' },
  divider: { paddingBottom: AppSpaces.S8 },
  pill: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S4,
  },
  pillTitle: { fontSize: FSize.S12, fontWeight: '600' },
  // On a narrow screen a long price goes below the name.
  offer: { columnGap: AppSpaces.S12, flex: 1, flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: AppSpaces.S4 },
  person: { flexBasis: AppSpaces.S128, flexGrow: 1 },
  row: {
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    gap: AppSpaces.S12,
    marginHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
});
