import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Close } from '@/components/buttons/Close';
import { ScreenModal } from '@/components/layout/ScreenModal';
import { Text } from '@/components/text/Text';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import type { RequestStatus } from '@/models/RequestStatus';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { StatusAnimation } from './StatusAnimation';

interface Statuses {
  imagesStatus?: RequestStatus;
  audioStatus?: RequestStatus;
  postStatus?: RequestStatus;
}

export interface PostingProgressModalProps extends Statuses {
  isVisible: boolean;
  /** Such as "2/4". */
  imageProgressText: string;
  /** Called once the success has been shown without a break. */
  onFinished: () => void;
  onClose: () => void;
  onRetry: () => void;
}

const SUCCESS_SHOWN_MS = 1500;

/** The status of the first stage that is running or has failed; otherwise that of the item's own request. */
const combineStatuses = ({ imagesStatus, audioStatus, postStatus }: Statuses): RequestStatus | undefined =>
  [imagesStatus, audioStatus].find(status => status === 'REQUEST' || status === 'FAILURE') ?? postStatus;

function stageText({ imagesStatus, audioStatus, postStatus }: Statuses, imageProgressText: string) {
  // The space before the dots doesn't break.
  if (imagesStatus === 'REQUEST') return `Đang tải Hình ảnh (${imageProgressText})\u00A0...`;
  if (audioStatus === 'REQUEST') return 'Đang tải Âm thanh (0/1)...';
  if (postStatus === 'REQUEST') return 'Đang đăng bài...';
  if (postStatus === 'SUCCESS') return 'Thành công!';
}

/** The card that covers the form while an item is being sent. */
export function PostingProgressModal(props: PostingProgressModalProps) {
  const { isVisible, imageProgressText, onFinished, onClose, onRetry, ...statuses } = props;
  const status = combineStatuses(statuses);
  const hasFailed = status === 'FAILURE';

  // Between stages and after a failure, the last stage's text stays.
  const [text, setText] = useState('');
  const currentText = stageText(statuses, imageProgressText) ?? text;
  if (currentText !== text) {
    setText(currentText);
  }

  const closeIfFailed = () => hasFailed && onClose();
  // In the browser a modal doesn't keep Escape from closing the screen under it.
  useBackButton(closeIfFailed);

  const finish = useEffectEvent(onFinished);
  useEffect(() => {
    if (isVisible && status === 'SUCCESS') {
      const timer = setTimeout(() => finish(), SUCCESS_SHOWN_MS);
      return () => clearTimeout(timer);
    }
  }, [isVisible, status]);

  return (
    <ScreenModal
      animationType="slide"
      navigationBarTranslucent
      statusBarTranslucent
      transparent
      visible={isVisible}
      onRequestClose={closeIfFailed}
    >
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <StatusAnimation key={status} status={status} />
          <Text aria-live="polite" style={styles.text}>
            {text}
          </Text>
          {hasFailed && (
            <>
              <Button
                title="Đăng lại"
                height={40}
                buttonColor={AppColors.black}
                titleStyle={styles.retry}
                onPress={onRetry}
              />
              <Close buttonStyle={styles.close} onPress={onClose} />
            </>
          )}
        </View>
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  backdrop: { alignItems: 'center', backgroundColor: AppColors.black_04, flex: 1, justifyContent: 'center' },
  card: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S16,
    gap: AppSpaces.S8,
    padding: AppSpaces.S16,
    width: '50%',
  },
  text: { color: AppColors.tertiary_grey, textAlign: 'center' },
  retry: { color: AppColors.white },
  close: { paddingHorizontal: AppSpaces.S12, position: 'absolute', right: 0, top: 0 },
});
