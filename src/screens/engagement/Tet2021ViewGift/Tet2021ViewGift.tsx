import { StackActions } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Header, Text } from '@/components/DesignKit';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { submitInviteStatusService } from '@/services/event/eventServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { useFittedSize } from '../parts/gift/FittedPicture';
import { GiftBackground } from '../parts/gift/GiftBackground';
import { GiftCard } from '../parts/gift/GiftCard';
import { giftButtonBoxes, GiftImageButton } from '../parts/gift/GiftImageButton';
import { useGiftCampaign } from '../parts/gift/useGiftCampaign';

/** The share of its height by which the card stands above the centre. */
const CARD_LIFT = 0.07;

/** Shows a friend the greeting that an invitation holds, which accepts the invitation. */
export function Tet2021ViewGift() {
  const { data: invite, id } = useParams<'Tet2021ViewGift'>();
  const { campaign, cards, error } = useGiftCampaign();
  const isSettled = useIsSettled();
  const navigation = useStackNavigation();
  const { top } = useSafeAreaInsets();
  const scroller = useRef<ScrollView>(null);
  const shareSize = useFittedSize(campaign?.imgBtnShare, giftButtonBoxes.SHARE);

  useEffect(() => {
    if (id) {
      submitInviteStatusService({ inviteId: id, status: true }).catch(() => {});
    }
  }, [id]);

  if (!isSettled) {
    return <View style={styles.screen} />;
  }
  const color = campaign?.primaryColor;
  return (
    <View style={styles.screen}>
      <GiftBackground uri={campaign?.imgBg} />
      {(campaign || error) && (
        <View style={styles.centred}>
          <GiftCard
            theme={cards.find(card => card.id === invite?.idTheme)}
            color={color}
            sender={invite?.sendFrom}
            greetingTop={0.41}
            greeting={
              // A long greeting doesn't fit on a small phone. Android can show the scroll bar all the time, iOS at first.
              <ScrollView
                ref={scroller}
                persistentScrollbar
                onContentSizeChange={() => scroller.current?.flashScrollIndicators()}
              >
                <Text style={[styles.text, { color }]}>{invite?.text}</Text>
              </ScrollView>
            }
            footer={shareSize && <View style={shareSize} />}
            style={styles.card}
          />
        </View>
      )}
      <Header
        hideBottomSeparator
        rightComponent={
          <GiftImageButton
            type="BACK"
            img={campaign?.imgBtnClose}
            label="Đóng"
            onPress={() => navigation.dispatch(StackActions.popToTop())}
          />
        }
        style={[styles.header, { top }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  centred: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  card: { transform: [{ translateY: `-${CARD_LIFT * 100}%` }] },
  text: { fontSize: FSize.S14, fontWeight: '700', lineHeight: 19, textAlign: 'center' },
  header: {
    backgroundColor: AppColors.transparent,
    left: AppSpaces.S16,
    position: 'absolute',
    right: AppSpaces.S16,
  },
});
