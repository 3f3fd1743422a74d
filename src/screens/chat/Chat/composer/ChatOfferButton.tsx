/*
 * Takes a buyer from the price screen to the receipt form and on to the sent offer. The entered
 * price starts a request for the item's details, which are merged with the offer into a receipt.
 * The form gets a callback that sends the offer and then reloads the chat.
 */
import { useIsHere } from '@/hooks/navigation/useIsHere';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { type ReceiptInfo, toReceiptInfo } from '@/models/ReceiptInfo';
import { checked } from '@/services/checked';
import { getProductDetail_v2, makeAnOfferService } from '@/services/product/productServices';
import { AppColors } from '@/theme/colors';
import { failureToast } from '@/utils/functional/explainFailure';
import { NavigationServices } from '@/utils/NavigationServices';

import { useChat, useChatInitialize } from '../ChatContext';

import { ToolButton } from './ToolButton';

interface Offer {
  productId: number;
  productName: string;
  price: number;
}

/**
 * Missing details are turned into an error, so they end in the same failure toast as a failed
 * request and no form opens.
 */
async function loadReceipt(offer: Offer): Promise<ReceiptInfo> {
  const { data } = await checked(getProductDetail_v2)({ productId: offer.productId });
  if (!data?.seller || !data.product) {
    throw new Error('The item has no details');
  }
  // The offer is spread last, so its price and name win over those in the item's details. A price
  // of 150000 for product 3 thus reaches the form as entered.
  return { ...toReceiptInfo(data), ...offer };
}

/** The receipt form closes over the conversation, where the offer's card is to show. */
const openReceipt = (receiptInfo: ReceiptInfo, { productId, price }: Offer, onSent: () => unknown) =>
  NavigationServices.push('BiddingConfirmInformation', {
    receiptInfo,
    formStatusParam: 'EDIT',
    comeFrom: 'CHAT_SCREEN',
    // A refusal is left to reject this promise, so the form learns of it and the chat isn't
    // reloaded.
    async onFinishInvoiceForMakeOffer() {
      await makeAnOfferService({ productId, amount: price || 0 });
      onSent();
      return undefined;
    },
  });

/** Asks the buyer for a price, then for the receipt's details, and only then sends the offer. */
export function ChatOfferButton() {
  const { reloadAll } = useChat();
  const { productInfo } = useChatInitialize();
  const productId = productInfo?.id;
  const productName = productInfo?.productName ?? '';
  const isHere = useIsHere();
  // The place is checked when the details arrive, not when they are requested, so a user who has
  // moved on doesn't get the form pushed over another screen.
  const { send, sending } = useMountedRequest(
    loadReceipt,
    (receipt, offer) => isHere() && openReceipt(receipt, offer, reloadAll),
    failureToast('Xảy ra lỗi vui lòng thử lại.'),
  );

  const askForPrice = () =>
    NavigationServices.push('MorvaniChatContentOffer', {
      productName,
      // Without a product id the price is dropped and no request starts.
      onOfferPress: price => productId && send({ productId, productName, price }),
    });

  return (
    <ToolButton
      label="Trả giá"
      icon="priceTagAccepted"
      color={AppColors.primary_green}
      loading={sending}
      onPress={askForPrice}
    />
  );
}
