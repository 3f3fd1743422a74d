/*
 * Opens a payment page for an order or for a buy-now product, watches how it ends and reports the
 * result once. The two exported screens differ in how they request the link and look up the state
 * of the purchase; PaymentPage does the rest. Reached addresses, checks of the purchase state, a
 * lost page and a failed link request all meet in one end function. The first outcome wins, and it
 * is delivered when the screen has focus.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { Button, Spinner, Text } from '@/components/DesignKit';
import { LoadingWebPage } from '@/components/layout/LoadingWebPage';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useWhenFocused } from '@/hooks/navigation/useWhenFocused';
import type { PaymentCallback } from '@/models/routes/orders';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import type { PurchaseLinkResponse } from '@/services/orders/orderApis';
import { getPaymePurchaseLinkByProductIdService, getPurchaseLinkByPaymeService } from '@/services/orders/orderServices';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { loadBuyNowState, loadOrderInvoice, orderStateOf, type PurchaseState } from '../parts/invoice/purchaseState';
import { usePaymentCheck } from '../parts/invoice/usePaymentCheck';
import { OrderPage } from '../parts/OrderPage';

import { isPaymentPageAddress, paymentResultAt } from './paymentAddresses';

const TITLE = 'Thanh toán sản phẩm';
const NO_PAGE_TEXT = 'Chưa lấy được thông tin thanh toán. Vui lòng thử lại';
const LOST_TEXT = 'Trang thanh toán bị gián đoạn. Vui lòng kiểm tra lại trước khi thanh toán tiếp.';

export function PayAProductByOrder() {
  const { orderId, paymentMethod: paymentMethodType, callback } = useParams<'PayAProductByOrder'>();
  // Gives undefined when a parameter is missing. PaymentPage then finds no address and fails with
  // the same message as for an unusable link.
  const requestLink = () =>
    orderId && paymentMethodType ? getPurchaseLinkByPaymeService({ orderId, paymentMethodType }) : undefined;
  // Without invoice data the state is undefined, which leaves the page open.
  const loadState = async () => {
    const { data } = await loadOrderInvoice(orderId);
    return data && orderStateOf(data);
  };
  return <PaymentPage requestLink={requestLink} loadState={loadState} callback={callback} />;
}

export function PayAProductByProductId() {
  const { productId, paymentMethod: paymentMethodType, callback } = useParams<'PayAProductByProductId'>();
  const userId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  const requestLink = () =>
    productId && paymentMethodType
      ? getPaymePurchaseLinkByProductIdService({ productId, paymentMethodType })
      : undefined;
  // Needs the viewer's id because the product may have gone to somebody else.
  const loadState = async () => (await loadBuyNowState(productId, userId)).state;
  return <PaymentPage requestLink={requestLink} loadState={loadState} auctionItemId={productId} callback={callback} />;
}

interface PaymentPageProps {
  requestLink: () => Promise<PurchaseLinkResponse> | undefined;
  loadState: () => Promise<PurchaseState | undefined>;
  auctionItemId?: number;
  callback?: PaymentCallback;
}

/** Shows the provider's page until the payment has ended there or elsewhere, then closes and reports the result. */
function PaymentPage({ requestLink, loadState, auctionItemId, callback }: PaymentPageProps) {
  const leave = useLeave();
  const whenFocused = useWhenFocused();
  const [address, setAddress] = useState<string>();
  // A ref, not state, because several addresses can arrive before a render and the later ones must
  // already see the change.
  const hasEnded = useRef(false);

  // The outcome is fixed at once, but leaving and reporting wait for focus, so a screen lying on
  // top isn't closed by mistake. The screen leaves before the callback runs, so the caller acts
  // with this page gone.
  const end = (...outcome: Parameters<PaymentCallback>) => {
    if (!hasEnded.current) {
      hasEnded.current = true;
      whenFocused(() => {
        leave();
        callback?.(...outcome);
      });
    }
  };
  // Shows the message here and passes the error on as well. An error without a message gets the
  // general text.
  const fail = (error: Error) => {
    showToastEx(error.message || NO_PAGE_TEXT);
    end(false, error);
  };

  // A missing answer, missing data and an unusable address all end in the same error, and a
  // rejected request reaches the same catch. The address is set only after the check, so nothing
  // unchecked is loaded.
  const open = useLatestCallback(async () => {
    try {
      const url = (await requestLink())?.data?.url;
      if (!isPaymentPageAddress(url)) {
        throw new Error(NO_PAGE_TEXT);
      }
      setAddress(url);
    } catch (error) {
      fail(error as Error);
    }
  });
  // The void keeps the promise from being returned, since React takes an effect's return value for
  // a cleanup function.
  useEffect(() => void open(), [open]);

  // Acts on PAID and CLOSED alone. Any other state, or undefined after a failed lookup, keeps the
  // page as it is.
  function follow(state?: PurchaseState) {
    if (state === 'PAID') {
      end(true);
    } else if (state === 'CLOSED') {
      // The screen below says why.
      end(false, new Error());
    }
  }
  // Shares follow with the address watcher, so a payment made elsewhere ends the page just as its
  // own success does.
  usePaymentCheck(loadState, follow, auctionItemId);

  async function watchAddress(reached: string) {
    // Three outcomes: true is paid, false is failed, and undefined is an ordinary page on the way,
    // which is ignored.
    const isPaid = paymentResultAt(reached);
    // The purchase state goes first. If it says PAID, follow ends with true and the end(false)
    // below has no effect. If the lookup fails, follow does nothing and false is reported.
    if (isPaid === false) {
      // The provider also refuses to take the money a second time.
      follow(await loadState().catch(() => undefined));
    }
    if (isPaid !== undefined) {
      end(isPaid);
    }
  }

  return (
    <OrderPage title={TITLE} onBack={leave}>
      <LoadingWebPage
        address={address}
        isPrivate
        title={TITLE}
        spinner={<Spinner accessibilityLabel="Đang tải" color={AppColors.primary_yellow} size="large" />}
        renderError={reload => (
          <>
            <Text>Xảy ra lỗi vui lòng tải lại</Text>
            <Button accessibilityLabel="Tải lại" iconName="cached" buttonStyle={styles.reload} onPress={reload} />
          </>
        )}
        onAddress={watchAddress}
        // The money may have been taken already: the screen below asks the backend.
        onLost={() => hasEnded.current || fail(new Error(LOST_TEXT))}
      />
    </OrderPage>
  );
}

/**
 * The reload button appears in the web page's error view, beneath the error text.
 */
const styles = StyleSheet.create({ reload: { width: AppSpaces.S96 } });
