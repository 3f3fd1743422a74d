import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { IconsAsset } from '@/assets/IconsAsset';
import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Back, Button, Header, Icon, NavigationMountedView, Text, Title } from '@/components/DesignKit';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useLocationPermission } from '@/hooks/locale/useLocationPermission';
import { useParams } from '@/hooks/navigation/useParams';
import { PlaceMap } from '@/platform/map/PlaceMap';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { pointOf, regionAround, useMapSize } from '../parts/useMapSize';

import { usePhonePosition } from './usePhonePosition';
import { WrongLocaleBanner } from './WrongLocaleBanner';

const LAT_SPAN_DEG = 0.0016;
const MARKER = {
  icon: IconsAsset.user_marker(),
  callout: 'Vị trí khi tải dữ liệu',
  description: 'Được xác định là vị trí trung tâm của quận/huyện bạn đang sinh sống',
};

/** Shows why a verification failed. It doesn't verify; the user goes back and retries from there. */
export function VerifyLocationScreen() {
  const { noBelongLocale } = useParams<'VerifyLocationScreen'>();
  const insets = useSafeAreaInsets();
  const locale = useCurrentLocale();
  const ruleThread = useSelector((state: RootState) => state.AppConfigReducer.config.verifyLocaleRule);
  const permission = useLocationPermission();
  const { position, lastKnown } = usePhonePosition();
  const { size, measure } = useMapSize();

  const isBlocked = permission.status === 'blocked';
  const center = lastKnown ?? pointOf(locale);

  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <Header
        centerComponent={<Title>Xác thực vị trí</Title>}
        leftComponent={<Back hitSlop={HitSlop} onPress={NavigationServices.goBack} />}
      />
      <WrongLocaleBanner
        localeName={noBelongLocale?.shortName ?? ''}
        type={noBelongLocale ? 'NO_BELONG' : isBlocked ? 'BLOCKED_PERMISSION' : undefined}
      />
      <NavigationMountedView onLayout={measure} style={styles.mapArea}>
        {size && center && (
          <PlaceMap
            covered={{ top: 0, bottom: CORNER_RADIUS_PX }}
            marker={position && { ...position, ...MARKER }}
            region={regionAround(center, LAT_SPAN_DEG, size)}
            showsUserLocation
            style={StyleSheet.absoluteFill}
          />
        )}
      </NavigationMountedView>
      <View style={[styles.panel, { paddingBottom: AppSpaces.S16 + insets.bottom }]}>
        <TouchableDebounce
          onPress={() => NavigationServices.push('ThreadDetail', { id: ruleThread ?? 0 })}
          style={[styles.help, isBlocked && styles.greyHelp]}
        >
          <Text style={styles.question}>
            Tại sao {isBlocked ? 'tôi' : 'chúng tôi'} không thể xác thực quận/huyện bạn đang ở?
          </Text>
          <Icon icon="arrow_forward" />
        </TouchableDebounce>
        {isBlocked && <Button onPress={permission.explain} title="Cho quyền truy cập định vị" />}
      </View>
    </View>
  );
}

/** The map extends behind the panel's rounded corners. */
const CORNER_RADIUS_PX = AppSpaces.S24;

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  mapArea: { backgroundColor: AppColors.tertiary_grey_3, flex: 1, marginBottom: -CORNER_RADIUS_PX },
  panel: {
    backgroundColor: AppColors.white,
    borderTopLeftRadius: CORNER_RADIUS_PX,
    borderTopRightRadius: CORNER_RADIUS_PX,
    boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.12)',
    gap: AppSpaces.S16,
    padding: AppSpaces.S16,
  },
  help: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S12, padding: AppSpaces.S8 },
  greyHelp: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S16, padding: AppSpaces.S16 },
  question: { flex: 1, fontWeight: '600' },
});
