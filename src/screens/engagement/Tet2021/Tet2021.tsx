import { StyleSheet, View } from 'react-native';

import { ShowError } from '@/components/CommonComponents';
import { Back, Header, Spinner, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useLeave } from '@/hooks/navigation/useLeave';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { useGiftCampaign } from '../parts/gift/useGiftCampaign';

import { GiftComposer } from './GiftComposer';

/** Composes a greeting card and shares a link to it. */
export function Tet2021() {
  const { campaign, cards, error, load } = useGiftCampaign();
  const isSettled = useIsSettled();
  const leave = useLeave();

  if (!isSettled) {
    return <View style={styles.screen} />;
  }
  if (campaign) {
    return <GiftComposer campaign={campaign} cards={cards} onBack={leave} />;
  }
  return (
    <Page>
      <Header hideBottomSeparator leftComponent={<Back onPress={leave} />} />
      {error ? (
        <ShowError error={error} onPress={load} />
      ) : (
        <View style={styles.loading}>
          <Text>Đang tải dữ liệu</Text>
          <Spinner />
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  loading: { alignItems: 'center', flex: 1, gap: AppSpaces.S8, justifyContent: 'center' },
});
