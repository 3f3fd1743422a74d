/*
 * Prompts for a new version, with a close button only when the route doesn't force the update. The
 * body and the close action both wait for `isOpened`, which turns true once pending interactions
 * are done. Pressing the update button opens the store, and a failure to open it is logged with
 * the kind of prompt that was shown.
 */
import { useEffect, useState } from 'react';
import { Image, Platform, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { FadeInView } from '@/components/CommonComponents';
import { Button, Close, Header, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useCustomInteraction } from '@/hooks/lifecycle/useCustomInteraction';
import { useParams } from '@/hooks/navigation/useParams';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { userProfileSelector } from '@/state/selectors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { openStore } from '@/utils/functional/externalApps';
import { NavigationServices } from '@/utils/NavigationServices';

/** Prompts for an update and opens the app store. */
export function UpdateApp() {
  const { force } = useParams<'ForceUpdateApp'>();
  const { username } = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const [isOpened, setOpened] = useState(false);
  // Mounting the body later keeps its image and fade-in out of the running interactions. The
  // returned value serves as the effect's cleanup.
  useEffect(() => runAfterInteractions(() => setOpened(true)), []);
  useCustomInteraction(350);

  const update = () =>
    openStore().then(didOpen => {
      // Only an explicit false counts as a failure; a result of undefined logs nothing.
      if (didOpen === false) {
        const type = force ? 'force' : 'suggestion';
        logEvent({ name: 'update_app_open_store_error', params: { platform: Platform.OS, type } });
      }
    });

  // Presses before the body has appeared are ignored.
  const close = () => isOpened && NavigationServices.goBack();

  // The greeting ends in one of two ways: "lan.q3 ơi!" with the name in bold, or "bạn nhé!" when
  // the username is empty or missing.
  return (
    <Page>
      <Header rightComponent={!force && <Close onPress={close} />} hideBottomSeparator />
      {isOpened && (
        <FadeInView style={styles.content}>
          <Text accessibilityRole="header" style={styles.title}>
            Có bản cập nhật mới
          </Text>
          <Image source={ImagesAsset.update_app_bg} resizeMode="contain" style={styles.image} />
          <Text style={styles.text}>
            Morvani đã cập nhật nhiều tính năng mới và sửa lỗi rất nhiều cho bạn. Cập nhật phiên bản mới để có trải
            nghiệm tốt hơn {username ? <Text style={styles.name}>{username}</Text> : 'bạn nhé!'}
            {!!username && ' ơi!'}
          </Text>
          <Button title="Cập nhật" onPress={update} />
        </FadeInView>
      )}
    </Page>
  );
}

/**
 * The image takes the height that the title, text and button leave over, so the button stays at
 * the bottom.
 */
const styles = StyleSheet.create({
  content: { flex: 1, gap: AppSpaces.S24, padding: AppSpaces.S24, paddingTop: 0 },
  title: { fontSize: FSize.S24, fontWeight: '700', textAlign: 'center' },
  image: { flex: 1, width: '100%' },
  text: { textAlign: 'center' },
  name: { fontWeight: '700' },
});
