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
import { RefusalError } from '@/models/ApiError';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { standIn } from './standIn';

export interface ShowErrorProps {
  /** An `ApiError`, or a record like it. Without one nothing is shown. */
  error?: { status?: number; message?: string } | null;
  /** Tries again. */
  onPress?: () => void;
  buttonText?: string;
  title?: string;
  message?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

interface Face {
  picture: ImageRequireSource;
  title: string;
  message: string;
  buttonText: string;
}

const unexpected: Face = {
  picture: ImagesAsset.occurredError,
  title: 'Xảy ra lỗi!',
  message: 'Vui lòng kiểm tra và thử lại!',
  buttonText: 'Thử lại',
};

const lostConnection: Face = {
  picture: iconsPNG.group_181,
  title: 'Mất kết nối!',
  message: 'Vui lòng kiểm tra internet của bạn.',
  buttonText: 'Tải lại',
};

const serverFailed: Face = {
  picture: ImagesAsset.occurredError,
  title: 'Server xảy ra lỗi!',
  message: 'Vui lòng kiểm tra hoặc liên hệ với chúng tôi!',
  buttonText: 'Thử lại',
};

const refused: Face = {
  picture: ImagesAsset.lostInternet,
  title: 'Xảy ra lỗi',
  message: 'Vui lòng kiểm thử lại!',
  buttonText: 'Thử lại',
};

function faceOf(status?: number): Face | undefined {
  if (typeof status !== 'number' || status >= 1000) {
    return unexpected;
  }
  if (status === 600 || status === 601) {
    return lostConnection;
  }
  if (status >= 500) {
    return serverFailed;
  }
  return status >= 400 ? refused : undefined;
}

/** Stands in for content that couldn't be loaded. */
export function ShowError({ error, onPress, containerStyle, ...texts }: ShowErrorProps) {
  const face = error && faceOf(error.status);
  if (!face) {
    return null;
  }
  const title = texts.title ?? face.title;
  const message = texts.message ?? ((error instanceof RefusalError && error.message) || face.message);
  const buttonText = texts.buttonText ?? face.buttonText;
  const isOffline = face === lostConnection;
  const content = (
    <>
      <Image source={face.picture} resizeMode="contain" style={isOffline ? styles.smallPicture : styles.picture} />
      {!!(error.message || onPress) && (
        <View style={styles.texts}>
          {!!title && <Text style={styles.title}>{title}</Text>}
          {!!message && <Text style={styles.message}>{message}</Text>}
          {onPress && (
            <TouchableDebounce style={styles.button} onPress={onPress}>
              {!!buttonText && <Text style={styles.buttonText}>{buttonText}</Text>}
            </TouchableDebounce>
          )}
        </View>
      )}
    </>
  );
  return (
    <View style={[styles.container, containerStyle]}>
      {isOffline ? <ScrolledAboveTabBar>{content}</ScrolledAboveTabBar> : content}
    </View>
  );
}

const isIOS = Platform.OS === 'ios';
const TAB_BAR_ROOM = 40;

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

function ScrolledAboveTabBar({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const hasTabBar = routesWithTabBar.includes(NavigationServices.getCurrentRoute()?.name ?? '');
  return (
    <>
      <ScrollView
        // Leaves a pull to the list that this may stand in.
        alwaysBounceVertical={false}
        contentContainerStyle={styles.scrolled}
        contentInset={isIOS && hasTabBar ? { bottom: TAB_BAR_ROOM + bottom } : undefined}
        showsVerticalScrollIndicator={false}
        style={styles.scroller}
      >
        {children}
        {!isIOS && hasTabBar && <View style={{ height: bottom }} />}
      </ScrollView>
      {hasTabBar && <View style={{ height: isIOS ? TAB_BAR_ROOM : TAB_BAR_ROOM + bottom }} />}
    </>
  );
}

const styles = StyleSheet.create({
  container: { ...standIn, padding: AppSpaces.S16 },
  scroller: { alignSelf: 'stretch' },
  scrolled: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  // In a low box the picture gives way before the texts do.
  picture: { width: 295, height: 337, flexShrink: 1 },
  smallPicture: { width: 240, height: 200 },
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
