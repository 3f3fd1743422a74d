import { StyleSheet, View } from 'react-native';

import { Icon, Text } from '@/components/DesignKit';
import type { MessageProps } from '@/components/messages/messageRules';
import { Markdown } from '@/components/text/Markdown';
import { TextLink } from '@/components/text/TextLink';
import { openLinkOutappBrowser } from '@/flows/links/openLinks';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

export interface WarningDetail {
  title?: string;
  /** Markdown. */
  description?: string;
  detailTitle?: string;
  threadId?: number;
  detailUrl?: string;
}

export function WarningMessage({ message }: MessageProps<WarningDetail>) {
  const { title, description, detailTitle, threadId, detailUrl } = message.detail ?? {};

  const openDetail = () => {
    if (threadId) {
      NavigationServices.push('ThreadDetail', { id: threadId });
    } else if (detailUrl) {
      openLinkOutappBrowser(detailUrl);
    }
  };

  return (
    <View style={styles.card}>
      <Icon icon="priority_high" color={AppColors.primary_pink} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Markdown styles={{ text: styles.description }}>{description}</Markdown>
        <Text style={styles.more}>
          {'Xem thêm '}
          {!!detailTitle && (
            <TextLink style={styles.link} onPress={openDetail}>
              {detailTitle}
            </TextLink>
          )}
        </Text>
      </View>
    </View>
  );
}

const color = AppColors.primary_pink;

const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.secondary_pink,
    borderRadius: AppSpaces.S16,
    flexDirection: 'row',
    gap: AppSpaces.S16,
    marginVertical: AppSpaces.S16,
    padding: AppSpaces.S16,
  },
  texts: { flex: 1, gap: AppSpaces.S4 },
  title: { color, fontSize: FSize.S16, fontWeight: '700' },
  description: { color, fontSize: FSize.S12, fontStyle: 'italic', lineHeight: 20 },
  more: { color, fontSize: FSize.S12 },
  link: { color, fontWeight: '700', textDecorationLine: 'underline' },
});
