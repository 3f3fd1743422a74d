/*
 * Renders the row above a card's photos: the seller's name card, call and SMS buttons, and the
 * More menu. It keeps no state; each part appears only when the data or the sign-in state allows
 * it.
 */
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, UserNameCard } from '@/components/DesignKit';
import { ProductMoreMenu } from '@/components/product/ProductMoreMenu';
import { callSeller, textSeller } from '@/flows/product/contactSeller';
import type { ProductDetailModel } from '@/models/products';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

interface VoiceFeedSellerProps {
  data: ProductDetailModel;
  /**
   * Only passed on to the More menu.
   */
  isOwner: boolean;
  /**
   * The More menu is left out for a visitor who isn't signed in.
   */
  isSignedIn: boolean;
}

/** A card's top row: the seller, the ways to reach them, and the More menu. */
export function VoiceFeedSeller({ data: { product, seller }, isOwner, isSignedIn }: VoiceFeedSellerProps) {
  // Both may be missing. Without an id the name card gets no press handler, so no profile is
  // opened for an undefined user; without a phone number the call and SMS buttons both disappear.
  const { id, phoneNumber } = seller;
  return (
    <View style={styles.row}>
      <UserNameCard
        avatar={seller.avatar}
        name={seller.fullname}
        subContent={{ rating: seller.rating ?? 0, numberOfRate: seller.numberOfRating }}
        nameStyle={styles.name}
        containerStyle={styles.seller}
        onIdPress={id ? () => NavigationServices.navigate('PublicProfile', { userId: id }) : undefined}
      />
      {!!phoneNumber && (
        <>
          <TouchableDebounce accessibilityLabel="Gọi điện" hitSlop={HitSlop} onPress={() => callSeller(phoneNumber)}>
            <Icon icon="call" color={AppColors.white} />
          </TouchableDebounce>
          <TouchableDebounce accessibilityLabel="Gửi SMS" hitSlop={HitSlop} onPress={() => textSeller(phoneNumber)}>
            <Icon icon="sms" color={AppColors.white} />
          </TouchableDebounce>
        </>
      )}
      {isSignedIn && (
        <ProductMoreMenu product={product} isOwner={isOwner} buttonStyle={styles.more} iconStyle={styles.moreIcon} />
      )}
    </View>
  );
}

/**
 * The left padding keeps the row clear of the feed's Back button, which lies over the page at the
 * left edge and is `S48` wide. The negative margin of `more` takes back part of the row's gap.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S20,
    height: AppSpaces.S56,
    paddingLeft: AppSpaces.S56,
    paddingRight: AppSpaces.S8,
  },
  seller: { flex: 1 },
  name: { color: AppColors.white },
  more: { backgroundColor: AppTheme.colors.black, marginLeft: -AppSpaces.S8, marginRight: 0 },
  moreIcon: { tintColor: AppColors.white },
});
