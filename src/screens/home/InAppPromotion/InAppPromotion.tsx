/*
 * Shows the promotion popup held in the store as a full-screen poster with a close icon and one
 * main button. Both controls go through leave, which records whether the offer was accepted, logs
 * an event, schedules the payload's action if there is one, and goes back. The report to the
 * backend is made in the unmount cleanup, so a system back gesture, which skips leave, is reported
 * too.
 */
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useStore } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, Spinner } from '@/components/DesignKit';
import { useImageFallback } from '@/components/media/useImageFallback';
import { handlePromotionPayload } from '@/flows/promotion/handlePromotionPayload';
import type { PromotionPayload } from '@/models/Promotion';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { ClosePromotionRequestAction } from '@/state/promotion/actions';
import { promotionPopupSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

const CLOSE_ANIMATION_MS = 350;

/** The pending promotion popup. However it is closed, that is reported to the backend and the popup is cleared. */
export function InAppPromotion() {
  const navigation = useNavigation();
  const store = useStore<RootState>();
  // Read once on mount, so a popup stored later does not change the one on screen. With none
  // stored, the empty object leads to the default colours and title.
  const [{ background, bgColor, button }] = useState(() => promotionPopupSelector.selector(store.getState()) ?? {});
  // A ref, because the cleanup needs the value at unmount. It stays false when the user goes back
  // without pressing a control.
  const isAccepted = useRef(false);

  useEffect(
    () => () => {
      // The popup has to be read before the close action below, as closing clears it.
      if (promotionPopupSelector.selector(store.getState())?.button?.payload?.action === 'RECEIVE_BOOST') {
        store.dispatch(ProfileRequestAction());
      }
      store.dispatch(ClosePromotionRequestAction({ accept: isAccepted.current }));
    },
    [store],
  );

  const leave = (accept: boolean, payload?: PromotionPayload) => {
    // A second press during the closing animation would close the screen below.
    if (!navigation.isFocused()) {
      return;
    }
    // Must be set before goBack, since the unmount cleanup reports it.
    isAccepted.current = accept;
    if (payload) {
      logEvent({ name: 'inapp_promo_action_button', params: { type: payload.action ?? '' } });
      // The timer is not tied to the screen and fires after the popup has unmounted, so a screen
      // opened by the payload comes after goBack and is not the one it closes.
      setTimeout(() => handlePromotionPayload(payload), CLOSE_ANIMATION_MS);
    } else {
      logEvent({ name: 'inapp_promo_close' });
    }
    navigation.goBack();
  };
  // Without a payload the button still reports accept as true, but is logged as a plain close.
  const onButtonPress = () => leave(true, button?.payload);

  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: bgColor || AppColors.white }]}>
      <View style={styles.poster}>
        <Poster link={background} />
        <View style={styles.bar}>
          <TouchableDebounce accessibilityLabel="Bỏ qua" hitSlop={HitSlop} onPress={() => leave(false)}>
            <Icon icon="x" color={button?.bgColor} />
          </TouchableDebounce>
        </View>
      </View>
      <Button
        title={button?.title || 'Đóng'}
        height={AppSpaces.S40}
        borderRadius={AppSpaces.S20}
        buttonColor={button?.bgColor}
        numberOfLines={1}
        onPress={onButtonPress}
        buttonStyle={styles.button}
        titleStyle={[styles.title, { color: button?.color || (button?.bgColor ? AppColors.white : AppColors.black) }]}
      />
    </SafeAreaView>
  );
}

/**
 * Draws nothing without a picture. The spinner stays until onLoad, and a loading error goes to the
 * fallback hook, which supplies the picture to show.
 */
function Poster({ link }: { link?: string }) {
  const { picture, onError } = useImageFallback(link);
  const [isLoaded, setLoaded] = useState(false);
  if (!picture) {
    return null;
  }
  return (
    <>
      {!isLoaded && <Spinner />}
      <Image
        accessibilityLabel="Khuyến mãi"
        source={{ uri: picture }}
        contentFit="contain"
        transition={200}
        onLoad={() => setLoaded(true)}
        onError={onError}
        style={StyleSheet.absoluteFill}
      />
    </>
  );
}

/**
 * The bar is positioned over the poster, so the close icon takes no height from the picture.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  poster: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  bar: {
    alignItems: 'flex-end',
    height: AppSpaces.S56,
    justifyContent: 'center',
    left: 0,
    paddingRight: AppSpaces.S16,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  button: { margin: AppSpaces.S16 },
  title: { fontSize: FSize.S12 },
});
