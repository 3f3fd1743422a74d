/*
 * Offers a link for sharing on Facebook, over an optional full-screen picture, and reports the
 * outcome to whoever opened the screen. The link, texts and callback come in as route parameters.
 * Success, failure and the close button all go through `finish`, which leaves the screen and
 * passes on whether the link was shared.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, Close, Header, NavigationMountedView } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useWhenFocused } from '@/hooks/navigation/useWhenFocused';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { shareLink } from '@/platform/facebookShare/facebookShare';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

export function ShareFacebook() {
  const { image, txtButton, shareLinkContent: content, onCallBack } = useParams<'ShareFacebook'>();
  const { top, bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const whenFocused = useWhenFocused();

  // Leaving comes before the callback, so the callback can navigate or open something without
  // `leave` then closing that instead. Both run through `whenFocused` as one step and so stay
  // together.
  const finish = (shared: boolean) =>
    whenFocused(() => {
      leave();
      onCallBack?.(shared);
    });
  // `finish` receives what `shareLink` resolves to, so a resolved false is reported as not shared.
  // The `async` wrapper also turns an error thrown while reading `content` into a rejection, which
  // ends in the failure handler: it closes with false and shows the message.
  const share = useMountedRequest(
    async () => shareLink(content.contentUrl, content.commonParameters.hashtag, content.quote),
    finish,
    ({ message }) => {
      finish(false);
      showToastEx(message);
    },
  );

  // The picture comes before the controls and is positioned absolutely, so it lies behind them and
  // takes no room in the layout. The insets are applied to the controls alone, which lets the
  // picture reach the screen's edges.
  return (
    <NavigationMountedView style={styles.screen}>
      {!!image && <Image resizeMode="contain" source={{ uri: image }} style={StyleSheet.absoluteFill} />}
      <View style={[styles.controls, { paddingTop: top, paddingBottom: bottom }]}>
        <Header hideBottomSeparator rightComponent={<Close onPress={() => finish(false)} />} style={styles.header} />
        <Button
          buttonColor={AppTheme.colors.FBColor}
          buttonStyle={styles.button}
          height={AppSpaces.S40}
          title={txtButton || 'Chia sẻ lên Facebook'}
          titleStyle={styles.buttonTitle}
          onPress={() => share.send()}
        />
      </View>
    </NavigationMountedView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  controls: { flex: 1, justifyContent: 'space-between' },
  header: { backgroundColor: AppColors.transparent },
  button: { margin: AppSpaces.S16 },
  buttonTitle: { color: AppColors.white },
});
