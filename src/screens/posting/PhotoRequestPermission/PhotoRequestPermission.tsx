/*
 * Explains why the app needs the camera or the library and leads the user to granting access. The
 * outer component admits known types only, and Guide does the rest: its button checks, then
 * requests access or opens the settings, and a return to the app checks again. The waiting action
 * hangs on the unmounting of Guide, so every way of closing treats it alike and no other step may
 * run it.
 */
import { useEffect, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Close, Header } from '@/components/DesignKit';
import { PermissionGuide } from '@/components/permissions/PermissionGuide';
import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { RouteParams } from '@/models/routes';
import { checkPermission, openSettings, requestPermission } from '@/platform/permissions/permissions';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppColors } from '@/theme/colors';
import { InfoAlert } from '@/utils/functional/alerts';
import { PHOTO_PERMISSIONS } from '@/utils/functional/photos';

const isAndroid = Platform.OS === 'android';

/**
 * The keys also define which types the screen knows. `text` speaks of photos for an item,
 * `generalText` of photos in general.
 */
const GUIDES = {
  CAMERA: {
    title: 'Mở quyền truy cập Camera của bạn.',
    text: 'Morvani sẽ truy cập và sử dụng camera để chụp hình mặt hàng của bạn một cách nhanh chóng và rõ nét.',
    generalText: 'Morvani sẽ truy cập và sử dụng camera để chụp hình một cách nhanh chóng và rõ nét.',
    picture: isAndroid ? ImagesAsset.camera_permission_android : ImagesAsset.camera_permission_ios,
  },
  LIBRARY: {
    title: 'Mở quyền truy cập thư viện ảnh của bạn.',
    text: 'Morvani sẽ truy cập và sử dụng thư viện ảnh của bạn để cho phép bạn đăng tải ảnh của mặt hàng lên ứnd dụng.',
    generalText: 'Morvani sẽ truy cập và sử dụng thư viện ảnh của bạn để cho phép bạn đăng tải ảnh lên ứng dụng.',
    picture: isAndroid ? ImagesAsset.library_permission_android : ImagesAsset.library_permission_ios,
  },
};

const alertFailedCheck = () => InfoAlert('Lỗi yêu cầu truy cập.');

/** Explains blocked camera or library access. The waiting action runs as the screen closes with access granted. */
export function PhotoRequestPermission() {
  const params = useParams<'PhotoRequestPermission'>();
  // Tests own keys, so that an inherited name such as "toString" doesn't pass as a type.
  const isKnownType = Object.hasOwn(GUIDES, params.permissionType);
  const leave = useEffectEvent(useLeave());
  useEffect(() => {
    if (!isKnownType) {
      leave();
    }
  }, [isKnownType]);

  // Guide mounts for a known type only, so an unknown one neither crashes the lookups nor triggers
  // the check on closing.
  return isKnownType && <Guide {...params} />;
}

function Guide({ permissionType, doFunctionIfGrant, isForItem = true }: RouteParams['PhotoRequestPermission']) {
  const { title, text, generalText, picture } = GUIDES[permissionType];
  const { permission, unavailable } = PHOTO_PERMISSIONS[permissionType];
  const leave = useLeave();
  // Until the button is pressed, a return to the app doesn't close the screen.
  const wasPressed = useRef(false);

  async function allow() {
    // Set before the first await, because the system's dialog or the settings may put the app into
    // the background before the calls below resolve.
    wasPressed.current = true;
    const checked = await checkPermission(permission);
    // Only 'denied' can still be asked for; a blocked permission brings up no system dialog any
    // more.
    const result = checked === 'denied' ? await requestPermission(permission) : checked;
    if (result === 'granted') {
      leave();
    } else if (result === 'unavailable') {
      InfoAlert(unavailable);
    } else if (checked === 'blocked') {
      // The branch looks at the first check, not at the result: a user who has just refused the
      // dialog may also end as blocked and shouldn't be sent to the settings at once.
      await openSettings().catch(() => undefined);
    }
  }

  useAppStateChanged(({ current }) => {
    if (current === 'active' && wasPressed.current) {
      // A failed check is ignored here, as the user can still press the button or close the
      // screen.
      checkPermission(permission).then(
        result => result === 'granted' && leave(),
        () => undefined,
      );
    }
  });

  const onClosed = useEffectEvent(async () => {
    // Asks again instead of relying on an earlier answer, since access may have changed in the
    // settings. After a failed check the user gets an alert and the action doesn't run.
    const result = await checkPermission(permission).catch(alertFailedCheck);
    if (result === 'granted') {
      doFunctionIfGrant?.();
    } else if (result === 'unavailable') {
      InfoAlert(unavailable);
    }
  });
  // The empty list makes this cleanup run on unmount alone, and the effect event gives it the
  // latest parameters even so.
  useEffect(() => () => void onClosed(), []);

  return (
    <SafeAreaView style={styles.screen}>
      <Header hideBottomSeparator rightComponent={<Close onPress={leave} />} />
      <PermissionGuide
        title={title}
        picture={picture}
        text={isForItem ? text : generalText}
        onAllow={() => allow().catch(alertFailedCheck)}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: AppColors.white, flex: 1 } });
