/*
 * Turns an error into an image, texts and a retry button. The status selects a variant, whose
 * texts are defaults that the caller can override. A press resumes session renewal and then calls
 * `onPress`; for an expired session, `onPress` also runs without a press once the session is
 * renewed. The offline variant is put into a scroll view that keeps clear of the tab bar on the
 * listed routes.
 */
import type { ReactNode } from 'react';
import {
  Image,
  type ImageRequireSource,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { iconsPNG } from '@/assets/iconsPNG';
import { ImagesAsset } from '@/assets/ImagesAsset';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Text } from '@/components/text/Text';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { isConnectionLost, isSessionExpired, RefusalError, SESSION_EXPIRED_TEXT } from '@/models/ApiError';
import { resumeRenewal } from '@/services/sessionRenewal';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';

import { fillAndCenter } from './fillAndCenter';

export interface ShowErrorProps {
  /** An `ApiError` or an object of the same shape. Renders nothing when missing. */
  error?: { status?: number; message?: string } | null;
  /** The retry handler. */
  onPress?: () => void;
  /**
   * Ignored for an expired session, whose button keeps its own text.
   */
  buttonText?: string;
  /**
   * An empty string hides the title; only a missing one falls back to the variant's.
   */
  title?: string;
  /**
   * Wins over the error's own message. An empty string hides the line.
   */
  message?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

interface ErrorVariant {
  image: ImageRequireSource;
  title: string;
  message: string;
  buttonText: string;
}

/**
 * Used for a missing status and for codes from 1000 up.
 */
const unexpected: ErrorVariant = {
  image: ImagesAsset.occurredError,
  title: 'Xảy ra lỗi!',
  message: 'Vui lòng kiểm tra và thử lại!',
  buttonText: 'Thử lại',
};

const lostConnection: ErrorVariant = {
  image: iconsPNG.group_181,
  title: 'Mất kết nối!',
  message: 'Vui lòng kiểm tra internet của bạn.',
  buttonText: 'Tải lại',
};

const serverError: ErrorVariant = {
  image: ImagesAsset.occurredError,
  title: 'Server xảy ra lỗi!',
  message: 'Vui lòng kiểm tra hoặc liên hệ với chúng tôi!',
  buttonText: 'Thử lại',
};

const clientError: ErrorVariant = {
  image: ImagesAsset.lostInternet,
  title: 'Xảy ra lỗi',
  message: 'Vui lòng kiểm thử lại!',
  buttonText: 'Thử lại',
};

const sessionExpired: ErrorVariant = { ...clientError, message: SESSION_EXPIRED_TEXT, buttonText: 'Đăng nhập lại' };

/**
 * The order of the checks matters. 600 and 601 count as a lost connection and would otherwise be
 * caught by `status >= 500`, where 602 does end up. In the same way, 401 must be tested before the
 * other 4xx codes. Anything below 400, such as 302, gives `undefined`, and `ShowError` then
 * renders nothing.
 */
function variantForStatus(status?: number): ErrorVariant | undefined {
  if (typeof status !== 'number' || status >= 1000) {
    return unexpected;
  }
  if (isConnectionLost({ status })) {
    return lostConnection;
  }
  if (status >= 500) {
    return serverError;
  }
  if (status === 401) {
    return sessionExpired;
  }
  return status >= 400 ? clientError : undefined;
}

/** The error state for content that failed to load. */
export function ShowError({ error, onPress, containerStyle, ...texts }: ShowErrorProps) {
  const isExpired = isSessionExpired(error);
  // Hooks must run on every render, so this stands before the early return. The flag keeps other
  // kinds of error from being retried when a session is renewed.
  useAppEvent(AppEvents.SESSION_RENEWED, () => isExpired && onPress?.());

  // A missing error makes `variant` falsy as well, so one check covers both cases.
  const variant = error && variantForStatus(error.status);
  if (!variant) {
    return null;
  }
  // Renewal has to be resumed before `onPress` sends its request, not after.
  const retry = () => {
    // The request then asks the user to sign in again.
    resumeRenewal();
    onPress?.();
  };
  const title = texts.title ?? variant.title;
  // `??` keeps an empty string from the caller, while `||` skips an empty refusal message. An
  // error that isn't a `RefusalError` never shows its own message: a plain 500 with a message
  // still gets the variant's text.
  const message = texts.message ?? ((error instanceof RefusalError && error.message) || variant.message);
  const buttonText = isExpired ? variant.buttonText : (texts.buttonText ?? variant.buttonText);
  // Compares by identity, which works because `variantForStatus` returns the shared constant and
  // not a copy.
  const isOffline = variant === lostConnection;
  // The texts and the button need a message on the error or an `onPress`. With neither, as for `{
  // status: 500, message: '' }`, only the image is left. The check reads `error.message`, so a
  // `title` or `message` from the caller isn't enough to bring the texts up.
  const content = (
    <>
      <Image source={variant.image} resizeMode="contain" style={isOffline ? styles.smallImage : styles.image} />
      {!!(error.message || onPress) && (
        <View style={styles.texts}>
          {!!title && <Text style={styles.title}>{title}</Text>}
          {!!message && <Text style={styles.message}>{message}</Text>}
          {onPress && (
            <TouchableDebounce style={styles.button} onPress={retry}>
              {!!buttonText && <Text style={styles.buttonText}>{buttonText}</Text>}
            </TouchableDebounce>
          )}
        </View>
      )}
    </>
  );
  return (
    <View style={[styles.container, containerStyle]}>
      {isOffline ? <ScrollAboveTabBar>{content}</ScrollAboveTabBar> : content}
    </View>
  );
}

const isIOS = Platform.OS === 'ios';
const TAB_BAR_INSET_PX = 40;

/**
 * Matched against the name of the current route. A screen that isn't listed gets no inset and no
 * spacer.
 */
const routesWithTabBar = [
  'MorvaniFeeds',
  'ProfileTab',
  'InboxTab',
  'CarouselTab',
  'MySellingList',
  'MyPendingList',
  'AllConversations',
  'BuyingConversations',
  'SellingConversations',
];

/**
 * Splits the room for the tab bar between the scroll view and a spacer below it. With a safe area
 * of 34 px, iOS gets a content inset of 40 + 34 = 74 and a spacer of 40. Other platforms get a 34
 * px view at the end of the content and a spacer of 74.
 */
function ScrollAboveTabBar({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  // Without a current route the name becomes an empty string, which isn't in the list, so no room
  // is reserved.
  const hasTabBar = routesWithTabBar.includes(NavigationServices.getCurrentRoute()?.name ?? '');
  return (
    <>
      <ScrollView
        // Lets a parent list handle pull-to-refresh.
        alwaysBounceVertical={false}
        contentContainerStyle={styles.scrollContent}
        contentInset={isIOS && hasTabBar ? { bottom: TAB_BAR_INSET_PX + bottom } : undefined}
        showsVerticalScrollIndicator={false}
        style={styles.scroller}
      >
        {children}
        {!isIOS && hasTabBar && <View style={{ height: bottom }} />}
      </ScrollView>
      {hasTabBar && <View style={{ height: isIOS ? TAB_BAR_INSET_PX : TAB_BAR_INSET_PX + bottom }} />}
    </>
  );
}

const styles = StyleSheet.create({
  container: { ...fillAndCenter, padding: AppSpaces.S16 },
  scroller: { alignSelf: 'stretch' },
  scrollContent: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  // When space is tight, the image shrinks instead of the text.
  image: { width: 295, height: 337, flexShrink: 1 },
  smallImage: { width: 240, height: 200 },
  texts: { alignItems: 'center' },
  title: { color: AppTheme.colors.secondary, fontSize: 19, fontWeight: '700', textAlign: 'center' },
  message: { color: '#8d8d8d', fontSize: FSize.S14, marginTop: AppSpaces.S4, textAlign: 'center' },
  button: {
    alignItems: 'center',
    backgroundColor: AppTheme.colors.secondary,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    marginTop: AppSpaces.S16,
    minWidth: AppSpaces.S128,
    paddingHorizontal: AppSpaces.S24,
  },
  buttonText: { color: AppColors.white, fontSize: FSize.S14, fontWeight: '600' },
});
