/*
 * Draws the item that a conversation is about: thumbnail, price line, order chip and at most one
 * button. ChatProductBar reads the product and order from the header context and the viewer from
 * selfInfo, then hands them to two plain functions: priceLineOf gives the text of the first line,
 * and actionOf the button's title and press handler. Pressing the item itself opens the product.
 * Without productInfo nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Text, Thumbnail } from '@/components/DesignKit';
import { openProduct } from '@/flows/product/openProduct';
import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { pricingToK } from '@/utils/formatting';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';
import { NavigationServices } from '@/utils/NavigationServices';

import { useChat, useChatInitialize } from '../ChatContext';

import { OrderStatusChip } from './OrderStatusChip';

type ProductInfo = NonNullable<ChatHeaderInfo['productInfo']>;

/** The conversation's item, the state of its order, and the one action that fits the viewer's side. */
export function ChatProductBar() {
  const { selfInfo } = useChat();
  const { productInfo, orderInfo } = useChatInitialize();
  if (!productInfo) {
    return null;
  }
  const { id, productName, imageName } = productInfo;
  // Computed up front because the same link feeds the thumbnail and goes along to openProduct.
  const thumbImage = convertImageNameToLinkImage(imageName ?? '', 'md');
  const action = actionOf(productInfo, orderInfo, productInfo.sellerId === selfInfo.id);

  return (
    <View style={styles.bar}>
      <TouchableDebounce
        hitSlop={HitSlop}
        style={styles.item}
        onPress={() => id && openProduct(id, { thumbImage, productName })}
      >
        <Thumbnail source={{ uri: thumbImage }} width={AppSpaces.S56} height={AppSpaces.S56} />
        <View style={styles.texts}>
          <View style={styles.priceLine}>
            <Text numberOfLines={1} style={styles.price}>
              {priceLineOf(productInfo)}
            </Text>
            {orderInfo && <OrderStatusChip status={orderInfo.result} statusString={orderInfo.statusTitle} />}
          </View>
          <Text numberOfLines={orderInfo ? 1 : 2} style={styles.name}>
            {productName?.trim()}
          </Text>
        </View>
      </TouchableDebounce>
      {action && <Button {...action} height="32" buttonColor={AppColors.primary_green} titleStyle={styles.action} />}
    </View>
  );
}

function priceLineOf({ sellingType, price }: ProductInfo): string {
  // Tested before the price, so the label wins even when one is set: 5000 with PUBLIC_OFFER still
  // reads 'Trả giá tự do'.
  if (sellingType === 'PUBLIC_OFFER') {
    return 'Trả giá tự do';
  }
  // Undefined leaves the line empty, whereas null counts as 0 and reads like a price of 0, '0K'.
  return price === undefined ? '' : pricingToK(price ?? 0);
}

/**
 * The cases are ordered and the first that fits decides the button; undefined means no button.
 */
function actionOf(
  { id: productId, sellingType, statusId }: ProductInfo,
  order: ChatHeaderInfo['orderInfo'],
  isSeller: boolean,
) {
  // Tested before the order, so a seller whose item has this status can mark it as sold with or
  // without an order. An auction item or another status falls through to the order's own screens.
  if (isSeller && sellingType !== 'BIDDING' && statusId === PRODUCT_STATUS.DANG_BAN) {
    return {
      title: 'Đã bán',
      // Without a product id the button still shows, but pressing it does nothing.
      onPress: () => productId && NavigationServices.navigate('MySellingMarkAsSold', { productId }),
    };
  }
  if (!order) {
    return undefined;
  }
  const orderId = order.id;
  // payNow counts for the buyer alone; a seller with the same order gets the details.
  return order.payNow && !isSeller
    ? {
        title: 'Thanh toán',
        onPress: () => orderId && NavigationServices.navigate('InvoiceByOrder', { orderId, editable: true }),
      }
    : { title: 'Chi tiết', onPress: () => orderId && NavigationServices.navigate('OrderTransaction', { orderId }) };
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S8,
  },
  item: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: AppSpaces.S12 },
  texts: { flex: 1 },
  // A long state moves below the price.
  priceLine: { alignItems: 'center', columnGap: AppSpaces.S8, flexDirection: 'row', flexWrap: 'wrap' },
  price: { color: AppColors.primary_green, flexShrink: 0, fontWeight: '700' },
  name: { fontWeight: '700' },
  action: { color: AppColors.white },
});
