import dayjs from 'dayjs';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Button, Text } from '@/components/DesignKit';
import { useImageFallback } from '@/components/media/useImageFallback';
import { Markdown } from '@/components/text/Markdown';
import { useFollow } from '@/hooks/people/useFollow';
import type { ApiError } from '@/models/ApiError';
import type { NotificationRecord, NotificationTypeName } from '@/models/NotificationRecord';
import { Picture } from '@/platform/images/images';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatDate } from '@/utils/formatDate';
import { fromNow } from '@/utils/fromNow';

import { LineOfDate } from './LineOfDate';

export interface NotificationItemProps {
  notification: NotificationRecord;
  /** The entry above is of another day. */
  startsDay: boolean;
}

interface NormalNotificationItemProps extends NotificationItemProps {
  onPress: (notification: NotificationRecord) => void;
  onFollowFailed: (error: ApiError) => void;
}

const PICTURE_PX = 64;
const aboutPeople: NotificationTypeName[] = [
  'NEW_FOLLOWER',
  'VERIFY_ID',
  'VERIFY_ID_REJECTED',
  'ADMIN_PUSH_NOTIFICATION',
];

/** The separator above names the day. A time ahead of the phone's clock has no day to belong to yet. */
const timeOf = ({ createdAt }: NotificationRecord) =>
  dayjs(createdAt).isBefore(dayjs()) ? formatDate(createdAt, 'HH:mm') : fromNow(createdAt);

export const NormalNotificationItem = memo(function NormalNotificationItem({
  notification,
  startsDay,
  onPress,
  onFollowFailed,
}: NormalNotificationItemProps) {
  const { typeName, title, createdAt, clickedAt, imageLeft, imageRight, data } = notification;
  const { picture, onError } = useImageFallback(imageRight);
  const isRound = aboutPeople.includes(typeName);

  return (
    <>
      {startsDay && <LineOfDate current={createdAt} dateFormat="DD . MM . YYYY" />}
      <View style={[styles.row, clickedAt ? styles.opened : styles.unopened]}>
        <TouchableDebounce style={styles.entry} onPress={() => onPress(notification)}>
          <View>
            <Picture
              accessibilityLabel=""
              source={picture ? { uri: picture } : IconsAsset.accountPlaceholder()}
              contentFit="cover"
              onError={onError}
              style={[styles.picture, isRound && styles.roundPicture]}
            />
            {!!imageLeft && <Avatar source={{ uri: imageLeft }} size={AppSpaces.S32} style={styles.corner} />}
          </View>
          <View style={styles.texts}>
            <Markdown styles={{ text: styles.title }}>{title}</Markdown>
            <Text style={styles.time}>{timeOf(notification)}</Text>
          </View>
        </TouchableDebounce>
        {typeName === 'NEW_FOLLOWER' && !!data.followerId && (
          <FollowBackButton userId={data.followerId} following={data.following} onFailed={onFollowFailed} />
        )}
      </View>
    </>
  );
});

interface FollowBackButtonProps {
  userId: number;
  following?: boolean;
  onFailed: (error: ApiError) => void;
}

function FollowBackButton({ userId, following, onFailed }: FollowBackButtonProps) {
  const { followed, loading, toggle } = useFollow(userId, { initial: following, onFailure: onFailed });
  return followed ? null : <Button title="Quan tâm" height="32" loading={loading} onPress={toggle} />;
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', borderBottomWidth: 1, flexDirection: 'row', paddingRight: AppSpaces.S16 },
  // The button beside it is a sibling: a screen reader can't reach one inside another.
  entry: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: AppSpaces.S24, padding: AppSpaces.S16 },
  opened: { backgroundColor: AppColors.white, borderBottomColor: AppColors.tertiary_grey_3 },
  unopened: { backgroundColor: AppColors.tertiary_grey_3, borderBottomColor: AppColors.transparent },
  picture: { borderRadius: AppSpaces.S8, height: PICTURE_PX, width: PICTURE_PX },
  roundPicture: { borderRadius: PICTURE_PX / 2 },
  corner: {
    borderColor: AppColors.white,
    borderWidth: AppSpaces.S2,
    position: 'absolute',
    right: -AppSpaces.S16,
    top: -AppSpaces.S2,
  },
  texts: { flex: 1, gap: AppSpaces.S4 },
  title: { fontSize: FSize.S12, fontWeight: '500', lineHeight: 18 },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12, lineHeight: 20 },
});
