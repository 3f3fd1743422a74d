/*
 * Thanks the user once the document is accepted. Both the footer button and the page's close
 * control leave the screen.
 */
import { ImagesAsset } from '@/assets/ImagesAsset';
import { Button, Text } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';

import { useCheckEnded } from '../parts/useCheckEnded';
import { PagePicture, VerificationPage } from '../parts/VerificationPage';

export function VerifyIdSuccess() {
  const leave = useLeave();
  // The rejection screen runs this hook too, so both results of a check are handled alike.
  useCheckEnded();
  return (
    <VerificationPage
      title="Xác minh giấy tờ tùy thân thành công."
      footer={<Button title="Đóng" onPress={leave} />}
      onClose={leave}
    >
      <PagePicture source={ImagesAsset.group_39} />
      <Text>
        Cảm ơn bạn đã xác minh giấy tờ tùy thân. Việc này sẽ giúp tài khoản của bạn trở nên đáng tin hơn đối với cộng
        đồng Morvani.
      </Text>
    </VerificationPage>
  );
}
