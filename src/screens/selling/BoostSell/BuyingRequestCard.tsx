/*
 * Draws one buying request with its picture, number of buyers and price, and lets the user join or
 * leave those who want the same. `JOIN` and `LEAVE` hold all that differs between the two
 * directions, and `isLiked` selects one of them at each render. A press logs the event and sends
 * the request; on success the card passes a change up through `onChange`, and the new look arrives
 * with the next `request` prop. The card keeps no copy of the request itself.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, Row, Text, Thumbnail } from '@/components/DesignKit';
import { startPost } from '@/flows/posting/startPost';
import { useRequest } from '@/hooks/requests/useRequest';
import type { BuyingRequest } from '@/services/buyingRequest/buyingRequestApis';
import { likeBoostSellService, unLikeBoostSellService } from '@/services/buyingRequest/buyingRequestServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { pricingToK } from '@/utils/formatting';
import { failureToast } from '@/utils/functional/explainFailure';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';
import { showToastEx } from '@/utils/showToastEx';

export interface BuyingRequestCardProps {
  request: BuyingRequest;
  width: number;
  /**
   * Takes a function from the old row to the new one, so the owner of the list can apply it to the
   * row it holds by then.
   */
  onChange: (id: number, change: (request: BuyingRequest) => BuyingRequest) => void;
}

/**
 * Describes what the button will do, not the present state, so it applies while the user has not
 * joined yet.
 */
const JOIN = {
  icon: 'adding_circle',
  label: 'Tôi cũng cần mua',
  event: 'boost_sell_click_like',
  send: likeBoostSellService,
  toast: 'Đã thêm nhu cầu mua tương tự thành công!',
} as const;

/**
 * Has the same fields as `JOIN`, because the card reads whichever is selected without checking
 * which one it is.
 */
const LEAVE = {
  icon: 'minus_circle',
  label: 'Xoá nhu cầu mua',
  event: 'boost_sell_click_un_like',
  send: unLikeBoostSellService,
  toast: 'Bạn vừa xoá nhu cầu mua.',
} as const;

/**
 * `memo` skips a render only while all three props stay identical, so a parent that makes a new
 * `onChange` at each render loses the benefit.
 */
export const BuyingRequestCard = memo(function BuyingRequestCard({ request, width, onChange }: BuyingRequestCardProps) {
  const { id, description, price, imageName, imageText, isLiked, buyerNumber } = request;
  const action = isLiked ? LEAVE : JOIN;

  // The service, label and toast all come from the same `action`, so the message matches the
  // request that was sent.
  const { send, sending } = useRequest((requestId: number) => action.send({ id: requestId }), {
    name: action.label,
    id,
    // The card changes only after the server has answered; a failure shows a toast and leaves the
    // row as it was.
    onSuccess({ data }) {
      // The server's count wins, since others may have joined meanwhile. With 4 buyers, an answer
      // of 6 shows 6, and an answer without a number keeps 4.
      onChange(id, row => ({ ...row, isLiked: !isLiked, buyerNumber: data?.number ?? row.buyerNumber }));
      showToastEx(action.toast);
    },
    showFailure: failureToast('Có lỗi xảy ra vui lòng thử lại.'),
  });
  // Logged before sending, so the event counts presses, including those whose request fails.
  const toggle = () => {
    logEvent({ name: action.event, params: { id: String(id) } });
    send(id ?? 0);
  };

  // The picture is 1.2 times as high as it is wide, so a width of 160 gives 192. Text belonging to
  // the picture is laid over it on a dark shade. A missing count or price is shown as 0, and the
  // "~" that `pricingToK` may add is taken out.
  return (
    <View style={{ width }}>
      <View>
        <Thumbnail
          source={{ uri: imageName && convertImageNameToLinkImage(imageName) }}
          width={width}
          height={width * 1.2}
          borderRadius={AppSpaces.S12}
        />
        {!!imageText && (
          <View style={styles.shade}>
            <Text numberOfLines={6} style={styles.caption}>
              {imageText}
            </Text>
          </View>
        )}
        <Icon icon="wanna_buying" color={null} size={AppSpaces.S68} style={styles.tag} />
        <Row style={styles.badge}>
          <Icon icon="group" size="small" color={AppColors.white} />
          <Text accessibilityLabel={`${buyerNumber ?? 0} người cần mua`} style={styles.count}>
            {buyerNumber ?? 0}
          </Text>
          <TouchableDebounce accessibilityLabel={action.label} hitSlop={HitSlop} loading={sending} onPress={toggle}>
            <Icon icon={action.icon} color={isLiked ? AppColors.white : AppColors.primary_yellow} />
          </TouchableDebounce>
        </Row>
      </View>
      <Text numberOfLines={2} style={styles.description}>
        {description}
      </Text>
      <Row justifyContent="space-between">
        <Text numberOfLines={1} style={styles.price}>
          {pricingToK(price ?? 0).replace('~', '')}
        </Text>
        <Button title="Bán ngay" height="32" onPress={() => startPost()} />
      </Row>
    </View>
  );
});

/**
 * The description has a fixed height, so that the price rows of neighbouring cards line up whether
 * the text takes one line or two.
 */
const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: AppColors.black_04,
    borderRadius: AppSpaces.S12,
    justifyContent: 'center',
    padding: AppSpaces.S12,
  },
  caption: { color: AppColors.white, fontSize: FSize.S16, fontWeight: '800', textAlign: 'center' },
  tag: { left: 0, position: 'absolute', top: 0 },
  badge: {
    backgroundColor: AppColors.black,
    borderRadius: AppSpaces.S16,
    gap: AppSpaces.S4,
    padding: AppSpaces.S4,
    paddingLeft: AppSpaces.S8,
    position: 'absolute',
    right: AppSpaces.S8,
    top: AppSpaces.S8,
  },
  count: { color: AppColors.white, fontSize: FSize.S12, fontWeight: '600' },
  description: { height: AppSpaces.S44, marginVertical: AppSpaces.S6 },
  price: { color: AppColors.primary_green, flexShrink: 1, fontSize: FSize.S16, fontWeight: '700' },
});
