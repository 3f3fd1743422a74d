/*
 * Holds the receipt form's values and rules: how fields are filled, checked, confirmed and sent.
 * Values start from the route params; a new receipt also draws on the remembered invoice details
 * and the profile's phone. `proceed` moves from `EDIT` to `CONFIRM` and then hands the receipt to
 * `useReceiptRequest`, which is given callbacks for errors and for putting values back. App events
 * can also replace the phone or close the screen.
 */
import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { ReceiptRequest } from '@/services/bidding/biddingApis';
import { AppConfigRequestAction } from '@/state/AppConfigReducer/actions';
import { phoneNummberSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { convertVNPhoneNumber, isValidPhone } from '@/utils/functional/phoneNumbers';
import { isDeepEqual } from '@/utils/isDeepEqual';

import { receiptFormOf, useReceiptRequest } from './useReceiptRequest';

/**
 * Returns the first mistake found, or undefined if there is none. A name or address made of spaces
 * counts as empty.
 */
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
  const { receiptInfo = {}, formStatusParam = 'EDIT' } = useParams<'BiddingConfirmInformation'>();
  const dispatch = useDispatch();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  const remembered = useSelector((state: RootState) => state.InvoiceReducer);
  const profilePhone = useSelector(phoneNummberSelector.selector, phoneNummberSelector.equalityFn);

  // A stored receipt may be somebody else's, so the viewer's own details never fill its gaps.
  const isNew = formStatusParam === 'EDIT';
  // The param sets just the first mode. `isNew` depends on the param and not on this state, so it
  // stays true in `CONFIRM`.
  const [formStatus, setFormStatus] = useState<'EDIT' | 'CONFIRM' | 'REVIEW'>(formStatusParam);
  const [name, setName] = useState(receiptInfo.fullname || (isNew ? remembered.invoiceName : ''));
  const [address, setAddress] = useState(receiptInfo.address || (isNew ? remembered.invoiceAddress : ''));
  // A new receipt takes the profile's phone even if the params carry one; a stored receipt does
  // the reverse.
  const [phone, setPhone] = useState((isNew ? profilePhone : receiptInfo.phonenumber) ?? '');
  const [errorText, setErrorText] = useState('');

  const [seenProfilePhone, setSeenProfilePhone] = useState(profilePhone);
  // Setting state during render makes React render again at once, and recording the seen phone
  // ends the loop. A changed profile phone overwrites a typed one, but an emptied one doesn't.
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

  const showUnsent = ({ buyerName, buyerAddress, buyerPhone }: ReceiptRequest) => {
    if (isNew) {
      setName(buyerName);
      setAddress(buyerAddress);
      setPhone(buyerPhone);
    }
  };
  const { send, sending } = useReceiptRequest(setErrorText, showUnsent);
  const receipt: ReceiptRequest = {
    productId: receiptInfo.productId ?? 0,
    buyerAddress: address,
    buyerName: name,
    buyerPhone: convertVNPhoneNumber(phone),
  };
  // Whoever left and came back while it was being sent would send it again.
  useAppEvent(AppEvents.DRAFT_SENT, sent => {
    // Compared by content, because `receipt` is a new object on each render. A draft edited since
    // then no longer matches, and the screen stays.
    if (isNew && sent.form === receiptFormOf(receiptInfo) && isDeepEqual(sent.draft, receipt)) {
      removeScreen();
    }
  });

  function proceed() {
    Keyboard.dismiss();
    // Checked on the confirming press too, since the phone can be replaced after the first one.
    const mistake = findMistake(name, address, phone);
    if (mistake) {
      setErrorText(mistake);
    } else if (formStatus === 'EDIT') {
      setFormStatus('CONFIRM');
    } else {
      send(receipt);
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

  // `typePhone` keeps digits only, so "+84 901" is stored as "84901". Its stable identity spares
  // the memoized phone field from rendering while other fields are typed in.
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
