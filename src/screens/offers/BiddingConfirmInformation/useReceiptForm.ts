import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import type { ReceiptRequest } from '@/services/bidding/biddingApis';
import { submitReceiptService } from '@/services/bidding/biddingServices';
import { checked } from '@/services/checked';
import { submitProductInvoiceService } from '@/services/offers/offerServices';
import { AppConfigRequestAction } from '@/state/AppConfigReducer/actions';
import { FillInvoiceAction } from '@/state/InvoiceReducer/actions';
import { phoneNummberSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { convertVNPhoneNumber, isValidPhone } from '@/utils/functional/phoneNumbers';
import { NavigationServices } from '@/utils/NavigationServices';

/** Lets the form close before the auction's screens react. */
const JOINED_EVENT_DELAY_MS = 700;

function findMistake(name: string, address: string, phone: string): string | undefined {
  if (!name.trim() || !address.trim()) {
    return 'Vui lòng nhập đủ thông tin người nhận.';
  }
  if (!phone) {
    return 'Vui lòng nhập vào số điện thoại người nhận.';
  }
  return isValidPhone(phone) ? undefined : 'Số điện thoại chưa đúng định dạng.';
}

export function useReceiptForm() {
  const {
    receiptInfo = {},
    formStatusParam = 'EDIT',
    onFinishInvoiceForMakeOffer,
  } = useParams<'BiddingConfirmInformation'>();
  const dispatch = useDispatch();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  const remembered = useSelector((state: RootState) => state.InvoiceReducer);
  const profilePhone = useSelector(phoneNummberSelector.selector, phoneNummberSelector.equalityFn);

  // A stored receipt may be somebody else's, so the viewer's own details never fill its gaps.
  const isNew = formStatusParam === 'EDIT';
  const [formStatus, setFormStatus] = useState<'EDIT' | 'CONFIRM' | 'REVIEW'>(formStatusParam);
  const [name, setName] = useState(receiptInfo.fullname || (isNew ? remembered.invoiceName : ''));
  const [address, setAddress] = useState(receiptInfo.address || (isNew ? remembered.invoiceAddress : ''));
  const [phone, setPhone] = useState((isNew ? profilePhone : receiptInfo.phonenumber) ?? '');
  const [errorText, setErrorText] = useState('');

  const [seenProfilePhone, setSeenProfilePhone] = useState(profilePhone);
  if (profilePhone !== seenProfilePhone) {
    setSeenProfilePhone(profilePhone);
    if (isNew && profilePhone) {
      setPhone(profilePhone);
    }
  }
  useAppEvent(AppEvents.VERIFY_PHONE_SUCCESS, verifiedPhone => {
    setPhone(verifiedPhone);
    dispatch(AppConfigRequestAction());
  });

  const remember = ({ buyerAddress, buyerName }: ReceiptRequest) =>
    dispatch(FillInvoiceAction({ invoiceAddress: buyerAddress, invoiceName: buyerName }));
  const showFailure = ({ message }: Error) => setErrorText(message || 'Có lỗi xảy ra, vui lòng thử lại.');
  // The item may be sold, or have the offer although its response was lost.
  const reloadItem = () => emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD);
  const showUnsent = (receipt: ReceiptRequest) => {
    if (isNew) {
      setName(receipt.buyerName);
      setAddress(receipt.buyerAddress);
    }
  };
  const forOffer = useFormRequest(
    async (receipt: ReceiptRequest) => {
      await checked(submitProductInvoiceService)(receipt);
      return onFinishInvoiceForMakeOffer?.();
    },
    {
      name: 'Trả giá',
      id: receiptInfo.productId,
      showUnsent,
      onSuccess(_, receipt) {
        remember(receipt);
        removeScreen();
      },
      onFailure: reloadItem,
      showSuccess: inboxId => inboxId && NavigationServices.push('Chat', { inboxId }),
      showFailure,
    },
  );
  const forAuction = useFormRequest(checked(submitReceiptService), {
    name: 'Tham gia đấu giá',
    id: receiptInfo.productId,
    showUnsent,
    onSuccess({ data }, receipt) {
      const joined = { productId: receipt.productId, ...data?.biddingInfo };
      setTimeout(() => emitter.emit(AppEvents.BIDDING_SUBMIT_INVOICE_SUCCESS, joined), JOINED_EVENT_DELAY_MS);
      remember(receipt);
      removeScreen();
    },
    onFailure: reloadItem,
    showFailure,
  });
  const { send, sending } = receiptInfo.price ? forOffer : forAuction;

  function proceed() {
    Keyboard.dismiss();
    const mistake = findMistake(name, address, phone);
    if (mistake) {
      setErrorText(mistake);
    } else if (formStatus === 'EDIT') {
      setFormStatus('CONFIRM');
    } else {
      const productId = receiptInfo.productId ?? 0;
      send({ productId, buyerAddress: address, buyerName: name, buyerPhone: convertVNPhoneNumber(phone) });
    }
  }

  function back() {
    if (formStatus !== 'CONFIRM') {
      leave();
    } else if (!sending) {
      // Corrections typed while the receipt is on its way would be lost, and the offer sent all the same.
      setFormStatus('EDIT');
    }
  }

  return {
    receiptInfo,
    formStatus,
    name,
    address,
    phone,
    errorText,
    sending,
    setName,
    setAddress,
    typePhone: useCallback((text: string) => setPhone(text.replace(/\D/g, '')), []),
    clearError: () => setErrorText(''),
    proceed,
    back,
  };
}
