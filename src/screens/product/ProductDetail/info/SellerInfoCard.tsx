/*
 * Shows who sells the item, with rating and last time online, and lets a viewer who isn't the
 * owner follow or unfollow. The useFollow hook holds the follow state and runs the change; the
 * card only seeds it from the seller's data and passes on the callback for the parent.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Text, UserNameCard } from '@/components/DesignKit';
import { DetailSection } from '@/components/product/DetailSection';
import { useFollow } from '@/hooks/people/useFollow';
import type { SellerProductDetailModel } from '@/models/products';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

import { isFollowed } from '../detailReducer';

interface SellerInfoCardProps {
  sellerInfo: SellerProductDetailModel;
  isOwner: boolean;
  onFollowChanged: () => void;
}

/**
 * Pushes instead of navigating, so a profile that is already in the stack doesn't get reused.
 */
function openProfile(userId: number) {
  NavigationServices.push('PublicProfile', { userId, comeFrom: 'ProductDetail' });
  logEvent({ name: 'click_seller_profile_in_product_detail' });
}

export function SellerInfoCard({ sellerInfo, isOwner, onFollowChanged }: SellerInfoCardProps) {
  const { id, avatar, fullname, rating, numberOfRating, lastOnline } = sellerInfo;
  // Runs for the owner too, since a hook can't be called conditionally; only the button is left
  // out for him.
  const { followed, loading, toggle } = useFollow(id, {
    initial: isFollowed(sellerInfo),
    silent: true,
    onChanged: onFollowChanged,
  });

  // Ratings may come as text or not at all: "4.5" becomes 4.5, while undefined becomes NaN and
  // then 0. Without an id the name gets no press handler, so no profile opens for an unknown user.
  return (
    <DetailSection>
      <View style={styles.row}>
        <UserNameCard
          avatar={avatar}
          containerStyle={styles.seller}
          name={fullname}
          subContent={{ rating: Number(rating) || 0, numberOfRate: Number(numberOfRating) || 0 }}
          onIdPress={id ? () => openProfile(id) : undefined}
        />
        {!isOwner && (
          <Button
            height="32"
            loading={loading}
            title={followed ? 'Bỏ quan tâm' : 'Quan tâm'}
            type={followed ? 'outline' : 'solid'}
            onPress={toggle}
          />
        )}
      </View>
      {!!lastOnline && <Text style={styles.lastOnline}>{lastOnline}</Text>}
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S12 },
  seller: { flex: 1 },
  lastOnline: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
