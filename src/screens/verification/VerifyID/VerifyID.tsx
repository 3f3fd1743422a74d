/*
 * Serves two points of the identity check with one layout, chosen by the route's verifyAction. At
 * the start it leads to the choice of a document, and after the document's photos it leads to the
 * selfie. It also watches for a running submission, which blocks the button and protects the
 * stored photos from being reset.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Button, Text } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { ResetStateAction } from '@/state/VerifyID/actions';

import { PrivacyNote } from '../parts/PrivacyNote';
import { useIdentitySubmission } from '../parts/useIdentitySubmission';
import { PagePicture, VerificationPage } from '../parts/VerificationPage';

const START = {
  title: 'Xác minh giấy tờ tuỳ thân của bạn.',
  text: 'Điều này sẽ giúp Morvani xác minh tài khoản này chính là bạn. Việc này sẽ đảm bảo an toàn cho cộng đồng mua bán đồ cũ trên Morvani.',
  picture: ImagesAsset.group_181,
};

const BEFORE_SELFIE = {
  title: 'Sắp xong rồi!\nHãy chụp ảnh của bạn.',
  text: 'Morvani sẽ dùng nó để đối chiếu với ảnh trong giấy tờ tuy thân của bạn.',
  picture: ImagesAsset.group_281,
};

/** Introduces the check of an identity document, and later the photo of the user's face. */
export function VerifyID() {
  const { verifyAction } = useParams<'VerifyID'>();
  const navigation = useStackNavigation();
  const dispatch = useDispatch();
  // A value other than VERIFY_REQUEST shows the selfie page, but goOn navigates only for the two
  // values it names.
  const { title, text, picture } = verifyAction === 'VERIFY_REQUEST' ? START : BEFORE_SELFIE;

  const { sending } = useIdentitySubmission();
  // Only the opening page clears the store. The later one is left with the document's photos still
  // needed for the submission.
  const resetAtStart = useEffectEvent(() => {
    // A submission still needs the photos.
    if (verifyAction === 'VERIFY_REQUEST' && !sending) {
      dispatch(ResetStateAction());
    }
  });
  // The effect does nothing on mount; its cleanup runs when the screen is removed, not when
  // another covers it. The event function lets that cleanup see the current sending value although
  // the dependency list is empty.
  useEffect(() => () => resetAtStart(), []);

  const goOn = () => {
    if (verifyAction === 'VERIFY_REQUEST') {
      navigation.navigate('ChooseTypeOfDocument');
    } else if (verifyAction === 'ALMOST_DONE') {
      navigation.navigate('TakeImageToVerify', { verifyType: 'SELFIE' });
    }
  };

  return (
    <VerificationPage
      title={title}
      footer={
        <>
          <PrivacyNote />
          <Button title="Tiếp tục" disabled={sending} loading={sending} onPress={goOn} />
        </>
      }
    >
      <Text>{text}</Text>
      <PagePicture source={picture} />
    </VerificationPage>
  );
}
