import { useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingContent, Spinner } from '@/components/DesignKit';
import { useFocusLater } from '@/hooks/navigation/useFocusLater';
import type { Locale } from '@/models/Locale';
import { DEFAULT_DISTANCE } from '@/models/Locale';
import { AppColors } from '@/theme/colors';
import { logEvent } from '@/utils/analytics';

import { pointOf, useMapSize } from '../parts/useMapSize';

import { HomeLocaleMap } from './HomeLocaleMap';
import { LocaleSearchBar } from './LocaleSearchBar';
import { LocateButton } from './LocateButton';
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
  const cannotLocate = !!access && access !== 'granted';
  const hasStoppedLocating = access === 'granted' && step === 'idle';
  const showPicker = useShowPicker(cannotLocate || hasStoppedLocating, step === 'adopting');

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

  return (
    <View
      onLayout={measure}
      // The selection is locked while it is being saved.
      style={[styles.screen, isSaving && styles.untouchable]}
    >
      {size && showPicker && (
        <HomeLocaleMap
          coveredTop={hasAnswered ? insets.top + SEARCH_HEIGHT_PX : 0}
          coveredBottom={panelHeight}
          locale={picked}
          onReady={check}
          radius={radius}
          size={size}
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
              <LocateButton
                isLocating={step === 'locating'}
                isSmall={access === 'granted' || access === 'blocked'}
                onPress={() => {
                  logEvent({ name: 'obl_retrieve_permission_2' });
                  ask();
                }}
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
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: AppColors.white,
    justifyContent: 'center',
  },
});
