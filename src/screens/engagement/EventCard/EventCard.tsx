import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Avatar, Button, Close, Header, Spinner, Text } from '@/components/DesignKit';
import { useVerificationSheet } from '@/components/locale/useVerificationSheet';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { useLater } from '@/hooks/timing/useLater';
import { Picture } from '@/platform/images/images';
import { submitInviteStatusService } from '@/services/event/eventServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { loadInvitation } from './loadInvitation';

const OPENING_DELAY_MS = 350;
const AVATAR_SIZE = 88;

/** What an invitation link opens: who sent a greeting, and the button that shows it. */
export function EventCard() {
  const { id } = useParams<'EventCard'>();
  const { result, error, excute: load } = useFetchApi(loadInvitation);
  const isAccepted = useRef(false);
  const { top, bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const later = useLater();

  useEffect(() => load(id), [id, load]);

  const close = () => {
    if (id && !isAccepted.current) {
      submitInviteStatusService({ inviteId: id, status: false }).catch(() => {});
    }
    leave();
  };

  const openGreeting = () => {
    isAccepted.current = true;
    NavigationServices.navigate('Tet2021ViewGift', { data: result!.invite, id });
  };
  const { runOrVerify, verificationSheet } = useVerificationSheet(openGreeting);

  const { title, backgroundColor = AppColors.white, imageUrl, button } = result?.card ?? {};
  const sender = result?.invite.sendFrom;
  const color = title?.color ?? AppColors.black;

  return (
    <View style={[styles.screen, { backgroundColor, paddingTop: top, paddingBottom: bottom }]}>
      <Header hideBottomSeparator rightComponent={<Close onPress={close} />} style={styles.header} />
      {result && (
        <>
          {!!title?.content && <Text style={[styles.title, { color }]}>{title.content}</Text>}
          <View style={styles.picture}>
            {!!imageUrl && (
              <Picture
                accessibilityLabel=""
                contentFit="contain"
                source={{ uri: imageUrl }}
                style={StyleSheet.absoluteFill}
              />
            )}
            {!!sender?.avatar && (
              <>
                <Avatar
                  source={{ uri: sender.avatar }}
                  size={AVATAR_SIZE}
                  style={[styles.avatar, { borderColor: title?.color }]}
                />
                <Text numberOfLines={1} style={[styles.name, { color }]}>
                  {sender.fullname}
                </Text>
              </>
            )}
          </View>
          {button && (
            <Button
              accessibilityLabel={button.text || 'Mở'}
              buttonColor={button.backgroundColor}
              buttonStyle={styles.button}
              title={button.text}
              titleStyle={{ color: button.textColor ?? AppColors.black }}
              onPress={() => later(() => runOrVerify(openGreeting), OPENING_DELAY_MS)}
            />
          )}
        </>
      )}
      {!result && (
        <View style={styles.state}>
          <Text>{error ? 'Xảy ra lỗi tải dữ liệu' : 'Đang tải dữ liệu'}</Text>
          {error ? <Button title="Tải lại" onPress={() => load(id)} /> : <Spinner />}
        </View>
      )}
      {verificationSheet}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { backgroundColor: AppColors.transparent },
  title: { fontSize: FSize.S24, fontWeight: '700', paddingHorizontal: AppSpaces.S16, textAlign: 'center' },
  picture: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  avatar: { borderWidth: 2 },
  name: { fontSize: FSize.S16, fontWeight: '700', height: AppSpaces.S32, lineHeight: AppSpaces.S32, maxWidth: '54%' },
  button: { alignSelf: 'center', marginVertical: AppSpaces.S16, paddingHorizontal: AppSpaces.S24 },
  state: { alignItems: 'center', flex: 1, gap: AppSpaces.S16, justifyContent: 'center' },
});
