import { useState } from 'react';
import { Keyboard, Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { Header } from '@/components/DesignKit';
import { useVerificationSheet } from '@/components/locale/useVerificationSheet';
import { useIsHere } from '@/hooks/navigation/useIsHere';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import type { GiftCampaignConfig, GiftCardTheme } from '@/models/GiftCampaign';
import { createInviteLinkService } from '@/services/event/eventServices';
import { userProfileSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { alertFailure } from '@/utils/functional/alerts';
import { shareOrCopyLink } from '@/utils/functional/shareOrCopyLink';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { FittedPicture, useFittedSize } from '../parts/gift/FittedPicture';
import { GiftBackground } from '../parts/gift/GiftBackground';
import { GiftCard } from '../parts/gift/GiftCard';
import { GiftImageButton } from '../parts/gift/GiftImageButton';

import { GiftCardPicker } from './GiftCardPicker';
import { GiftCardPlaceholder } from './GiftCardPlaceholder';
import { GiftGreetingInput } from './GiftGreetingInput';

interface GiftComposerProps {
  campaign: GiftCampaignConfig;
  cards: GiftCardTheme[];
  onBack: () => void;
}

export function GiftComposer({ campaign, cards, onBack }: GiftComposerProps) {
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const { avatar, fullname } = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const [chosen, setChosen] = useState<GiftCardTheme>();
  const [text, setText] = useState('');
  const footerSize = useFittedSize(campaign.imgFooter, window);

  const card = chosen ?? cards[0];
  const sendFrom = { avatar: avatar ?? '', fullname: fullname ?? '' };

  const isHere = useIsHere();
  const { send, sending } = useFormRequest(createInviteLinkService, {
    name: 'Tạo thiệp',
    showUnsent: ({ data }) => setText(data.text ?? ''),
    onSuccess({ data }) {
      // Not `showSuccess`: somebody who has left would read that it succeeded, although nothing was shared.
      if (isHere()) {
        void (data?.link ? shareOrCopyLink(data.link) : alertFailure());
      }
    },
    showFailure: alertFailure,
  });
  const createLink = () =>
    text ? send({ data: { idTheme: card?.id ?? 0, sendFrom, text } }) : showToastEx('Vui lòng nhập nội dung');
  const { runOrVerify, verificationSheet } = useVerificationSheet(createLink);
  const share = () => {
    Keyboard.dismiss();
    runOrVerify(createLink);
  };

  const openHelp = () =>
    NavigationServices.navigate('ThreadDetail', { id: Number.parseInt(campaign.idForumHelp ?? '', 10) || 0 });

  return (
    <View style={styles.screen}>
      <GiftBackground uri={campaign.imgBg} />
      <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={StyleSheet.absoluteFill} />
      <GiftCard
        theme={card}
        color={campaign.primaryColor}
        sender={sendFrom}
        greetingTop={0.44}
        greeting={<GiftGreetingInput config={campaign} value={text} onChangeText={setText} />}
        footer={
          <GiftImageButton
            type="SHARE"
            img={campaign.imgBtnShare}
            label="Chia sẻ nhận quà"
            loading={sending}
            onPress={share}
          />
        }
        placeholder={<GiftCardPlaceholder />}
        style={styles.card}
      />

      <Header
        hideBottomSeparator
        leftComponent={<GiftImageButton type="BACK" img={campaign.imgBtnBack} label="Quay lại" onPress={onBack} />}
        rightComponent={<GiftImageButton type="HELP" img={campaign.imgBtnHelp} label="Trợ giúp" onPress={openHelp} />}
        style={[styles.header, { top }]}
      />

      <View style={styles.footer}>
        {cards.length > 0 && <FittedPicture uri={campaign.imgFooter} box={window} />}
        <View style={[styles.cards, Platform.OS === 'android' && { top: footerSize ? footerSize.height * 0.3 : 20 }]}>
          <GiftCardPicker
            arrayData={cards}
            chosenId={card?.id}
            primaryColor={campaign.primaryColor}
            onChange={setChosen}
          />
        </View>
        <View style={{ backgroundColor: campaign.bgFooter, height: bottom }} />
      </View>
      {verificationSheet}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  card: { alignSelf: 'center' },
  header: {
    backgroundColor: AppColors.transparent,
    left: AppSpaces.S16,
    position: 'absolute',
    right: AppSpaces.S16,
  },
  footer: { bottom: 0, left: 0, position: 'absolute', right: 0 },
  cards: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
