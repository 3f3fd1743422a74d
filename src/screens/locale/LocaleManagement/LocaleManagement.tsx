import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Back, Button, NavigationMountedView, Text } from '@/components/DesignKit';
import { SliderDistance } from '@/components/locale/SliderDistance';
import { useLeave } from '@/hooks/navigation/useLeave';
import type { Locale } from '@/models/Locale';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { PositionItem } from './LocaleItem';
import { LocaleMap } from './LocaleMap';
import { Locales } from './Locales';
import { useApply } from './useApply';
import { useLocaleChoice } from './useLocaleChoice';
import { useLocating } from './useLocating';

const PANEL_HEIGHT_PX = 308;

/** Lets the user choose the active district and the search radius. */
export function LocaleManagement() {
  const leave = useLeave();
  const { top, bottom } = useSafeAreaInsets();
  const { mode, selection, radius, setRadius, chooseDetected, chooseSaved } = useLocaleChoice();
  const { isLocating, press: locate, stop: stopLocating } = useLocating(mode === 'CURRENT_LOCALE', chooseDetected);
  const { apply, isApplying } = useApply();
  const [isDropping, setDropping] = useState(false);

  const pressSaved = (locale: Locale) => {
    stopLocating();
    chooseSaved(locale);
  };
  const pressApply = () => {
    stopLocating();
    void apply(selection!, mode, radius);
  };

  return (
    <NavigationMountedView style={styles.screen}>
      <View style={styles.mapArea}>
        <LocaleMap radius={radius} selection={selection} />
        {!selection && !isLocating && (
          <View role="alert" style={styles.banner}>
            <Text style={styles.bannerText}>
              {'Không xác định được vị trí của bạn. Vui lòng nhấn "Lấy vị trí hiện tại" để xác định lại'}
            </Text>
          </View>
        )}
        <Back buttonStyle={[styles.back, { top: top + AppSpaces.S16 }]} onPress={leave} />
      </View>

      <View style={[styles.panel, { height: PANEL_HEIGHT_PX + bottom, paddingBottom: bottom + AppSpaces.S16 }]}>
        {/* The selection is locked while it is being applied. */}
        <View style={isApplying && styles.untouchable}>
          <PositionItem loading={isLocating} onPress={locate} selected={mode === 'CURRENT_LOCALE'} />
          <Locales mode={mode} onDroppingChange={setDropping} onLocalePress={pressSaved} selected={selection} />
          <Text style={styles.range}>
            {'Phạm vi hiển thị '}
            <Text style={styles.radius}>{`<${radius}km`}</Text>
          </Text>
          <SliderDistance
            containerStyle={styles.slider}
            disabled={!selection}
            distance={radius}
            onValueChange={setRadius}
          />
        </View>
        <Button
          // Applying would save the district that is being removed.
          disabled={!selection || isDropping}
          loading={isApplying}
          onPress={pressApply}
          title="Áp dụng"
        />
      </View>
    </NavigationMountedView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1, overflow: 'hidden' },
  mapArea: { flex: 1 },
  banner: {
    backgroundColor: AppColors.primary_pink,
    borderRadius: AppSpaces.S8,
    bottom: AppSpaces.S16,
    left: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
    position: 'absolute',
    right: AppSpaces.S16,
  },
  bannerText: { color: AppColors.white, fontSize: FSize.S12, fontWeight: '600', textAlign: 'center' },
  back: {
    backgroundColor: AppColors.white,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.16)',
    left: AppSpaces.S16,
    paddingHorizontal: 0,
    position: 'absolute',
    width: AppSpaces.S48,
  },
  panel: {
    backgroundColor: AppColors.white,
    borderTopLeftRadius: AppSpaces.S16,
    borderTopRightRadius: AppSpaces.S16,
    boxShadow: '0 -4px 24px rgba(0, 0, 0, 0.12)',
    justifyContent: 'space-between',
    padding: AppSpaces.S16,
  },
  untouchable: { pointerEvents: 'none' },
  range: { marginTop: AppSpaces.S20 },
  radius: { color: AppColors.primary_green, fontWeight: '700' },
  slider: { marginBottom: AppSpaces.S16 },
});
