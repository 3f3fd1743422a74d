import { StyleSheet } from 'react-native';

import { FadeInView } from '@/components/CommonComponents';
import { Row } from '@/components/DesignKit';
import { MessageDateSeparator } from '@/components/messages/MessageDateSeparator';
import { gapAbove, isSentBy, type MessageProps } from '@/components/messages/messageRules';
import { AppColors } from '@/theme/colors';

import { ErrorMessage, MessageTime, SendingLabel } from '../../parts/messageLabels';
import { useChat } from '../ChatContext';

import { ImageMessageContent } from './ImageMessageContent';

const LABEL_COLOR = AppColors.tertiary_grey;

export function ImageMessage(props: MessageProps) {
  const { message } = props;
  const { selfInfo, onRetryPhotos } = useChat();
  const isOwn = isSentBy(message, selfInfo.id);
  return (
    <FadeInView>
      <MessageDateSeparator {...props} />
      <Row justifyContent={isOwn ? 'flex-end' : 'flex-start'} style={{ marginTop: gapAbove(props) }}>
        {message.status === 'ERROR' && <ErrorMessage onRetry={() => onRetryPhotos(message)} />}
        <ImageMessageContent message={message} onRetrySendImage={onRetryPhotos} />
      </Row>
      <MessageTime message={message} isOwn={isOwn} style={styles.time} />
      <SendingLabel status={message.status} color={LABEL_COLOR} />
    </FadeInView>
  );
}

const styles = StyleSheet.create({ time: { color: LABEL_COLOR, fontWeight: '600', lineHeight: 13 } });
