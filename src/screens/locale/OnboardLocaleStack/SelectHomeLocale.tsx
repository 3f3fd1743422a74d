import { useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconsAsset } from '@/assets/IconsAsset';
import { Button, KeyboardAvoidingContent, Spinner } from '@/components/DesignKit';
import { useFocusLater } from '@/hooks/navigation/useFocusLater';
import type { Locale } from '@/models/Locale';
import { DEFAULT_DISTANCE } from '@/models/Locale';
import { PlaceMap } from '@/platform/map/PlaceMap';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

import { pointOf, regionAround, useMapSize } from '../parts/useMapSize';

import { LocaleSearchBar } from './LocaleSearchBar';
import { OnboardLocaleList } from './OnboardLocaleList';
import { PickHint, RadiusPanel } from './RadiusPanel';
import { useHomeLocale } from './useHomeLocale';
import { useLocationAccess } from './useLocationAccess';
import { useShowPicker } from './useShowPicker';
import { WelcomeCard } from './WelcomeCard';

/** "NotOpen": the detected district isn't open for trading yet; "Search": picked from the list. */
interface HomeLocaleChoice {
  type: 'NotOpen' | 'Search';
  locale: Locale;
}

const DEFAULT_CENTER = { lat: 10.8540285, lng: 106.6916721 };
const SPAN_PER_KM = 0.012;

/** Onboarding screen where a new user chooses a home district. */
export function SelectHomeLocale() {
  const insets = useSafeAreaInsets();
  const field = useRef<TextInput>(null);
  const [isSearching, setSearching] = useState(false);
  const [choice, setChoice] = useState<HomeLocaleChoice>();
  const [typed, setTyped] = useState<string>();
  const [radius, setRadius] = useState(DEFAULT_DISTANCE);
  const { size, measure } = useMapSize();
  const [panelHeight, setPanelHeight] = useState(0);
  const picked = choice?.type === 'Search' ? choice.locale : undefined;
  const pickedPoint = pointOf(picked);

  const choose = (next?: HomeLocaleChoice) => {
    setChoice(next);
    setTyped(undefined);
  };

  const searchSoon = useFocusLater(field);
  const { locate, stopLocating, save, step, isSaving } = useHomeLocale(radius, locale => {
    choose(locale && { type: 'NotOpen', locale });
    searchSoon(350);
  });
  const { access, check, ask, postpone } = useLocationAccess({
    onGranted: locate,
    // The permission prompt may be answered long after the user has picked a district.
    onRefused: () => !picked && searchSoon(550),
  });
  const showPicker = useShowPicker(!!access && (access !== 'granted' || step === 'idle'), step === 'adopting');

  const leaveSearch = () => {
    field.current?.blur();
    setSearching(false);
    if (picked) {
      setTyped(undefined);
    }
  };
  const search = (text: string) => {
    stopLocating();
    setTyped(text);
  };
  const pick = (locale: Locale) => {
    stopLocating();
    field.current?.blur();
    setSearching(false);
    choose({ type: 'Search', locale });
  };

  const measurePanel = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setPanelHeight(layout.height);
  const hasAnswered = showPicker && !!access && access !== 'requestForm';
  const hasSmallButton = access === 'granted' || access === 'blocked';

  return (
    <View
      onLayout={measure}
      // The selection is locked while it is being saved.
      style={[styles.screen, isSaving && styles.untouchable]}
    >
      {size && showPicker && (
        <PlaceMap
          circle={pickedPoint && { ...pickedPoint, radius: radius * 1000 }}
          covered={{ top: hasAnswered ? insets.top + SEARCH_HEIGHT_PX : 0, bottom: panelHeight }}
          marker={
            pickedPoint && {
              ...pickedPoint,
              icon: IconsAsset.phone_marker(),
              callout: `Vị trí mặc định của ${picked?.shortName}`,
            }
          }
          onReady={check}
          region={regionAround(pickedPoint ?? DEFAULT_CENTER, SPAN_PER_KM * radius, size)}
          style={StyleSheet.absoluteFill}
        />
      )}

      {access === 'requestForm' && (
        <WelcomeCard
          onLocate={() => {
            logEvent({ name: 'obl_retrieve_permission' });
            ask();
          }}
          onShowList={() => {
            logEvent({ name: 'obl_click_view_listing' });
            postpone();
            searchSoon(750);
          }}
        />
      )}

      {hasAnswered && (
        <>
          {!isSearching && picked && (
            <RadiusPanel
              isSaving={isSaving}
              onChange={setRadius}
              onLayout={measurePanel}
              onSave={() => {
                logEvent({ name: 'obl_continue' });
                save(picked);
              }}
              radius={radius}
            />
          )}
          {!isSearching && !picked && <PickHint onLayout={measurePanel} />}

          <View style={[styles.top, isSearching && styles.search, { paddingTop: insets.top }]}>
            <LocaleSearchBar
              isSearching={isSearching}
              onChangeText={search}
              onLeave={leaveSearch}
              onSearch={() => setSearching(true)}
              ref={field}
              value={typed ?? picked?.shortName ?? ''}
            />
            {!isSearching && (
              <Button
                accessibilityLabel="Lấy vị trí hiện tại"
                buttonColor={AppColors.black}
                buttonStyle={hasSmallButton ? styles.smallLocate : styles.locate}
                iconName="ic_get_location"
                iconStyle={styles.locateIcon}
                loading={step === 'locating'}
                onPress={() => {
                  logEvent({ name: 'obl_retrieve_permission_2' });
                  ask();
                }}
                title={hasSmallButton ? undefined : 'Lấy vị trí hiện tại'}
                titleStyle={styles.locateTitle}
              />
            )}
            <KeyboardAvoidingContent style={isSearching ? styles.list : styles.hidden}>
              <OnboardLocaleList
                keyword={typed}
                location={pointOf(choice?.locale)}
                onSelect={pick}
                visible={isSearching}
              />
            </KeyboardAvoidingContent>
          </View>
        </>
      )}

      {(!showPicker || step === 'adopting') && (
        <View style={styles.waiting}>
          <Spinner accessibilityLabel="Đang tải" accessible size="large" />
        </View>
      )}
    </View>
  );
}

const SEARCH_HEIGHT_PX = 120;

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1, overflow: 'hidden' },
  untouchable: { pointerEvents: 'none' },
  top: { left: 0, position: 'absolute', right: 0, top: 0 },
  search: { backgroundColor: AppColors.white, bottom: 0 },
  list: { flex: 1 },
  hidden: { display: 'none' },
  locate: { alignSelf: 'center', marginTop: AppSpaces.S8 },
  smallLocate: { alignSelf: 'flex-end', marginRight: AppSpaces.S16, marginTop: AppSpaces.S8, width: AppSpaces.S48 },
  locateIcon: { tintColor: AppColors.white },
  locateTitle: { color: AppColors.white },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: AppColors.white,
    justifyContent: 'center',
  },
});
