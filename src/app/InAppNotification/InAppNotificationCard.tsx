import { StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text, Thumbnail } from '@/components/DesignKit';
import { onNotificationOpenedHandle } from '@/flows/push/pushRouting';
import type { PushMessage } from '@/models/PushMessage';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { getNotificationTexts } from './getNotificationTexts';

interface InAppNotificationCardProps {
  remoteMessage?: PushMessage;
  onOpened?: () => void;
}

export function InAppNotificationCard({ remoteMessage, onOpened }: InAppNotificationCardProps) {
  if (!remoteMessage?.data) {
    return null;
  }
  const { title, body } = getNotificationTexts(remoteMessage);
  const { imageUrl } = remoteMessage.data;

  const open = () => {
    onNotificationOpenedHandle(remoteMessage);
    onOpened?.();
  };

  return (
    <TouchableDebounce activeOpacity={0.9} style={styles.card} onPress={open}>
      <View style={styles.row}>
        <Icon icon={iconsPNG.morvani_icon} size={AppSpaces.S28} color={null} />
        <Text style={styles.app}>Morvani</Text>
      </View>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {!!body && (
            <Text numberOfLines={3} style={styles.body}>
              {body}
            </Text>
          )}
        </View>
        {!!imageUrl && <Thumbnail source={{ uri: imageUrl }} borderRadius={AppSpaces.S4} resizeMode="contain" />}
      </View>
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S20,
    boxShadow: '0 4px 20px rgba(0, 0, 0, 0.2)',
    gap: AppSpaces.S4,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8 },
  app: { fontWeight: '600' },
  texts: { flex: 1 },
  title: { fontWeight: '700', lineHeight: 24 },
  body: { lineHeight: 21 },
});
