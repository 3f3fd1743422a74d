/*
 * Tells the user to come back later and gives the footer button, the close control and the back
 * button one shared way out. Where that leads depends on where the user came from: back to the
 * profile they opened it from, or to the root and then the profile tab.
 */
import { useState } from 'react';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Button, Text } from '@/components/DesignKit';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { NavigationServices } from '@/utils/NavigationServices';

import { PagePicture, VerificationPage } from '../parts/VerificationPage';

/**
 * Gives the pop time to finish before the tab changes.
 */
const POP_ANIMATION_MS = 600;

const openProfile = () => NavigationServices.navigate('ProfileTab');

/** The operator is still looking at the user's document. */
export function WaitingVerifyID() {
  const [{ comeFrom }] = useState(useParams<'WaitingVerifyID'>());
  const navigation = useStackNavigation();
  const leave = useLeave();

  const onContinueHandle = () => {
    if (comeFrom === 'MyProfile') {
      leave();
    } else if (navigation.isFocused()) {
      navigation.popToTop();
      setTimeout(openProfile, POP_ANIMATION_MS);
    }
  };
  useBackButton(onContinueHandle);

  return (
    <VerificationPage
      title="Đang trong quá trình xác minh."
      footer={<Button title="Đóng" onPress={onContinueHandle} />}
      onClose={onContinueHandle}
    >
      <PagePicture source={ImagesAsset.group_181} />
      <Text>Morvani đang kiểm duyệt giấy tờ tuỳ thân của bạn. Hãy quay lại sau nhé!</Text>
    </VerificationPage>
  );
}
