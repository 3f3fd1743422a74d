/*
 * Feeds the events and status from useHomeEvents into a reserved slot, which holds a carousel once
 * there is an event. It also logs that the banner was shown and which event was clicked.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useOnceEffect } from '@/hooks/lifecycle/useOnceEffect';
import type { BannerEvent } from '@/models/Promotion';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

import { EVENT_HEIGHT_PX, HotEventsCarousel } from './HotEventsCarousel';
import { ReservedSlot } from './ReservedSlot';
import { useHomeEvents } from './useHomeEvents';

const logClick = ({ id }: BannerEvent) => logEvent({ name: 'banner_home_click', params: { banner: String(id ?? '') } });

/** The home screen's event banners. */
export const BannerHome = memo(function BannerHome() {
  const { events, status } = useHomeEvents();
  // The condition holds the log back until there is something to show.
  useOnceEffect(() => logEvent({ name: 'banner_home_show' }), events.length > 0);

  return (
    <ReservedSlot name="events" estimatedHeight={AppSpaces.S16 + EVENT_HEIGHT_PX} status={status}>
      {events.length > 0 && (
        <View style={styles.banner}>
          <HotEventsCarousel hotEventItems={events} onlyImage onClick={logClick} />
        </View>
      )}
    </ReservedSlot>
  );
});

/**
 * This margin is the S16 that estimatedHeight adds to the image height.
 */
const styles = StyleSheet.create({ banner: { marginTop: AppSpaces.S16 } });
