/*
 * Offers the seller a choice between switching the item from the route to free bargaining and
 * skipping. Activation sends the product id; success shows a toast and removes the screen, while
 * failure shows a message and leaves the screen open for another try. The product may be absent,
 * in which case the page still renders without its card. The smaller components below hold only
 * layout and text, and the request lives in the main one.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Button, Close, Icon, Row, SeparatorLine, Text, Thumbnail } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { TagChip } from '@/components/product/TagChip';
import { TextLink } from '@/components/text/TextLink';
import { useLeave, useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useRequest } from '@/hooks/requests/useRequest';
import { SHIPPING_ENUM } from '@/models/ProductFilter';
import type { RouteParams } from '@/models/routes';
import { checked } from '@/services/checked';
import { enableDropPriceService } from '@/services/offers/offerServices';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

/**
 * Serves two callers: the request, which passes its error, and the activate button, which passes
 * nothing when there is no product id. `||` rather than `??` makes an empty message fall back to
 * the general text as well.
 */
const showFailure = (error?: Error) => showToastEx(error?.message || 'Có lỗi xảy ra vui lòng thử lại');

/** Invites the seller to switch an item to free bargaining. */
export function DropPrice() {
  // Everything below has to allow for a missing product: the request id is optional, the card is
  // skipped, and pressing the activate button ends in the failure toast without a request.
  const { product } = useParams<'DropPrice'>();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  // `sending` drives the activate button's loading state, while the skip and close buttons stay as
  // they are.
  const { send, sending } = useRequest(checked(enableDropPriceService), {
    name: 'Kích hoạt trả giá tự do',
    id: product?.id,
    // Runs only after a checked success. It closes with `removeScreen`, whereas the close and skip
    // buttons go through `leave`.
    onSuccess() {
      showToastEx('Thao tác thành công');
      removeScreen();
    },
    showFailure,
  });

  return (
    <Page>
      <ScrollView>
        <Row alignItems="flex-start" style={styles.titleRow}>
          <Text accessibilityRole="header" style={styles.title}>
            Bạn có muốn sử dụng tính năng mới?
          </Text>
          <Close onPress={leave} />
        </Row>
        <View style={styles.box}>
          <DropPriceFeatureIntro />
          <SeparatorLine />
          {product && <DropPriceProductCard product={product} />}
          <DropPriceEditNote />
          <Row style={styles.spaced}>
            <Button
              title="Bỏ qua"
              height={40}
              buttonColor={AppTheme.colors.tertiary_light}
              buttonStyle={styles.fill}
              onPress={leave}
            />
            <Button
              title="Kích hoạt"
              height={40}
              loading={sending}
              buttonColor={AppTheme.colors.secondary}
              buttonStyle={styles.fill}
              titleStyle={styles.white}
              onPress={() => (product?.id ? send({ productId: product.id }) : showFailure())}
            />
          </Row>
        </View>
      </ScrollView>
    </Page>
  );
}

/**
 * The link opens the explanation as a further screen, and doesn't touch the request or the
 * product.
 */
function DropPriceFeatureIntro() {
  return (
    <Row alignItems="flex-start" style={styles.spaced}>
      <Icon icon={iconsPNG.search_2} color={AppTheme.colors.secondary} />
      <View style={styles.intro}>
        <Text style={styles.bold}>Tìm người mua tiềm năng cho bạn</Text>
        <Text style={styles.hint}>Người mua tự do đặt giá mua mặt hàng của bạn.</Text>
        <Text style={styles.link}>
          <TextLink onPress={() => NavigationServices.navigate('DropPriceMoreInfo')}>
            Tìm hiểu thêm về tính năng
          </TextLink>
        </Text>
      </View>
    </Row>
  );
}

/**
 * Takes the product as given, so the caller must check for it first. The delivery chip appears
 * only when `shipId` equals `CAN_SHIPPING`; any other value, or none, leaves it out.
 */
function DropPriceProductCard({ product }: RouteParams['DropPrice']) {
  return (
    <Row style={styles.spaced}>
      <View>
        <Thumbnail source={{ uri: product.thumbImage }} width={AppSpaces.S64} height={AppSpaces.S80} />
        <Icon icon="sale_tag" color={null} style={styles.badge} />
      </View>
      <View style={styles.fill}>
        <Text numberOfLines={2} style={styles.bold}>
          {product.productName}
        </Text>
        <Row style={styles.chips}>
          <TagChip title={product.categoryName} />
          <TagChip title={product.conditionName} />
          {product.shipId === SHIPPING_ENUM.CAN_SHIPPING && <TagChip title="Giao Hàng" />}
        </Row>
      </View>
    </Row>
  );
}

/**
 * Static text that tells the seller where to reverse the choice, since this screen can only switch
 * the feature on.
 */
function DropPriceEditNote() {
  return (
    <View style={styles.note}>
      <Text style={styles.noteText}>
        Để tắt / bật tính năng này, bạn có thể vào phần chỉnh sửa mặt hàng để thay đổi.
      </Text>
    </View>
  );
}

/**
 * `fill` has two uses: it splits the button row evenly between its two buttons, and it gives the
 * product text the width left beside the thumbnail, so that long names wrap. `badge` is positioned
 * absolutely with negative offsets, so it overhangs the thumbnail's top left corner without taking
 * up any layout space.
 */
const styles = StyleSheet.create({
  titleRow: { paddingLeft: AppSpaces.S16, paddingTop: AppSpaces.S16 },
  title: { flex: 1, fontSize: FSize.S32, fontWeight: '700' },
  box: {
    borderColor: AppTheme.colors.tertiary_grey,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    gap: AppSpaces.S16,
    margin: AppSpaces.S16,
    marginTop: AppSpaces.S24,
    padding: AppSpaces.S16,
  },
  spaced: { gap: AppSpaces.S12 },
  fill: { flex: 1 },
  white: { color: AppColors.white },
  bold: { fontWeight: '700' },
  intro: { flex: 1, gap: AppSpaces.S4 },
  hint: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  link: { color: AppColors.primary_green, fontSize: FSize.S12, textDecorationLine: 'underline' },
  badge: { left: -AppSpaces.S6, position: 'absolute', top: -AppSpaces.S6 },
  chips: { flexWrap: 'wrap' },
  note: { backgroundColor: AppColors.secondary_yellow, borderRadius: AppSpaces.S8, padding: AppSpaces.S12 },
  noteText: { fontSize: FSize.S12 },
});
