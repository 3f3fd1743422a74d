/*
 * Loads the reason for a rejection from the store and shows it with a button that starts the check
 * anew. The request goes out as the screen opens, and its status drives the rest: the text is
 * hidden while it runs, and a failure opens a popup over the page. Closing the popup leaves the
 * page usable, with a general text when there is no reason to show.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Button, Text } from '@/components/DesignKit';
import { Popup } from '@/components/Popup/Popup';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useRequestOutcome } from '@/hooks/requests/useRequestOutcome';
import { verifyIdSelector } from '@/state/selectors';
import { GetInfoRejectVerifyIDRequestAction } from '@/state/VerifyID/actions';
import { selectVerifyID } from '@/state/VerifyID/selectors';

import { useCheckEnded } from '../parts/useCheckEnded';
import { PagePicture, VerificationPage } from '../parts/VerificationPage';

const ASK_FOR_ANOTHER = 'Bạn vui lòng gửi lại thông tin để Morvani kiểm tra lại cho chính xác bạn nhé.';

/** Says why the user's document was rejected, and lets them try again. */
export function RejectVerifyID() {
  const { infoRejectverifyID, getRejectverifyIDStatus, getRejectverifyIDError } = useSelector(selectVerifyID);
  // An empty status and 'REJECTED' both leave the retry button enabled; another value disables it.
  const verifyId = useSelector(verifyIdSelector.selector, verifyIdSelector.equalityFn);
  const dispatch = useDispatch();
  const navigation = useStackNavigation();
  const leave = useLeave();
  useCheckEnded();
  const [isShowPopup, setShowPopup] = useState(false);
  const isLoading = getRejectverifyIDStatus === 'REQUEST';

  // Before the first paint, which would otherwise show the previous reason.
  useLayoutEffect(() => {
    dispatch(GetInfoRejectVerifyIDRequestAction());
  }, [dispatch]);
  // The popup is separate state and not derived from the status, so the user can close it while
  // the store still holds the failure. A later success closes it too.
  useRequestOutcome(
    getRejectverifyIDStatus,
    () => setShowPopup(false),
    () => setShowPopup(true),
  );

  const verifyAgain = () => {
    if (!isLoading) {
      // Replacing this screen keeps the old rejection out of the back stack. VERIFY_REQUEST makes
      // VerifyID show its opening page and go on to the choice of a document.
      navigation.replace('VerifyID', { verifyAction: 'VERIFY_REQUEST' });
    }
  };

  return (
    <>
      <VerificationPage
        title="Xác minh giấy tờ tùy thân thất bại."
        footer={
          <Button
            title="Xác minh lại"
            // The profile may not know of the rejection yet.
            disabled={!!verifyId && verifyId !== 'REJECTED'}
            loading={isLoading}
            onPress={verifyAgain}
          />
        }
        onClose={leave}
      >
        <PagePicture source={ImagesAsset.group_61} />
        <Text style={isLoading && styles.hidden}>
          {infoRejectverifyID?.content || ASK_FOR_ANOTHER}. Bạn có muốn xác minh lại?
        </Text>
      </VerificationPage>
      {isShowPopup && (
        <Popup
          title="Đã xảy ra lỗi"
          messenger={getRejectverifyIDError?.message}
          typeMessenger="ERROR"
          onCancel={() => setShowPopup(false)}
        />
      )}
    </>
  );
}

/**
 * Opacity keeps the text's place in the layout, so the page does not jump when the reason arrives.
 */
const styles = StyleSheet.create({ hidden: { opacity: 0 } });
