/*
 * Congratulates the user once a rating is through, and offers two ways out, the cross in the
 * header and the button, which both call the same `leave`. The rest happens on unmount: the
 * cleanup of `useRatingChain` then clears the rating flag and asks for the next unrated purchase.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Header as CommonHeader } from '@/components/CommonComponents';
import { Button, Text } from '@/components/DesignKit';
import { closeHeaderButton } from '@/components/headers/closeHeaderButton';
import { Page } from '@/components/layout/Page';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { AppSpaces, FSize } from '@/theme/sizes';

import { useRatingChain } from '../parts/useRatingChain';

export function TransactionSuccessful() {
  // Any value but 'SELLER_RATING_BUYER', a missing one too, gives the buyer's wording 'mua'.
  const { ratingType } = useParams<'TransactionSuccessful'>();
  const { width } = useWindowDimensions();
  const leave = useLeave();
  // Neither `handOver` nor `postpone` is taken from the result, so the exit stays undefined and
  // the cleanup dispatches both of its actions.
  useRatingChain();

  return (
    <Page>
      <CommonHeader isNoLeft right={[closeHeaderButton(leave)]} />
      <Text accessibilityRole="header" style={styles.title}>
        {`Chúc mừng bạn đã ${ratingType === 'SELLER_RATING_BUYER' ? 'bán' : 'mua'} thành công!`}
      </Text>
      <View style={styles.illustration}>
        <Image source={ImagesAsset.group_100} resizeMode="contain" style={{ width, height: width, flexShrink: 1 }} />
      </View>
      <Button title="Đóng" buttonStyle={styles.close} onPress={leave} />
    </Page>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: FSize.S32, fontWeight: '700', marginHorizontal: AppSpaces.S16 },
  illustration: { flex: 1, justifyContent: 'center' },
  close: { margin: AppSpaces.S16 },
});
