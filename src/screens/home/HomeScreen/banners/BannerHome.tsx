import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useOnceEffect } from '@/hooks/lifecycle/useOnceEffect';
import type { BannerEvent } from '@/models/Promotion';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

import { HeldPlace } from './HeldPlace';
import { EVENT_HEIGHT, HotEventsCarousel } from './HotEventsCarousel';
import { useHomeEvents } from './useHomeEvents';

const logClick = ({ id }: BannerEvent) => logEvent({ name: 'banner_home_click', params: { banner: String(id ?? '') } });

/** The operator's events for the home screen. */
export const BannerHome = memo(function BannerHome() {
  const { events, status } = useHomeEvents();
  useOnceEffect(() => logEvent({ name: 'banner_home_show' }), events.length > 0);

  return (
    <HeldPlace name="events" likelyHeight={AppSpaces.S16 + EVENT_HEIGHT} status={status}>
      {events.length > 0 && (
        <View style={styles.banner}>
          <HotEventsCarousel hotEventItems={events} onlyImage onClick={logClick} />
        </View>
      )}
    </HeldPlace>
  );
});

const styles = StyleSheet.create({ banner: { marginTop: AppSpaces.S16 } });
