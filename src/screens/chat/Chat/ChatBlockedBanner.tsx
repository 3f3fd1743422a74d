import { StyleSheet, View } from 'react-native';

import { Button, Icon, Text } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import { blockInteractService } from '@/services/block/blockServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { useChat, useChatInitialize } from './ChatContext';
import { ChatComposer } from './composer/ChatComposer';

const BLOCKED = {
  title: 'Bạn đã bị chặn',
  text: 'Bạn chỉ có thể tương tác được với người dùng này khi được gỡ chặn.',
};
const BLOCKING = {
  title: 'Người dùng bị chặn',
  text: 'Để tương tác được với người dùng này, vui lòng bấm nút bỏ chặn.',
};

/** Stands in the composer's place while either user blocks the other. */
export function ChatBlockedBanner() {
  const { reloadInitialize } = useChat();
  const { isBlocked, opponentInfo } = useChatInitialize();
  const unblock = useRequest(
    // The call is a toggle, so the button stays busy until the new header has removed it.
    (userId: number) => blockInteractService(userId).then(reloadInitialize),
    () => undefined,
    () => showToastEx('Xảy ra lỗi. Vui lòng thử lại.'),
  );

  if (!isBlocked && !opponentInfo?.isBlocked) {
    return <ChatComposer />;
  }
  const { title, text } = isBlocked ? BLOCKED : BLOCKING;
  return (
    <View style={styles.strip}>
      <Icon icon="blocked" color={AppColors.white} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.text}>{text}</Text>
      </View>
      {opponentInfo?.isBlocked && (
        <Button
          title="Bỏ chặn"
          height="32"
          buttonColor={AppColors.white}
          buttonStyle={styles.button}
          loading={unblock.sending}
          onPress={() => opponentInfo.id && unblock.send(opponentInfo.id)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    backgroundColor: AppColors.primary_pink,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  texts: { flex: 1 },
  title: { color: AppColors.white, fontWeight: '700' },
  text: { color: AppColors.white, fontSize: FSize.S12 },
  button: { minWidth: AppSpaces.S80 },
});
