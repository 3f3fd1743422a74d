import { memo, useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { setReadyShowWhatNew } from '@/flows/whatNew/whatNew';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { openStore } from '@/utils/functional/externalApps';
import { NavigationServices } from '@/utils/NavigationServices';

import { HeldPlace } from './HeldPlace';
import { PersistentBannerCard } from './PersistentBannerCard';
import type { PersistentBannerEntry } from './persistentBannerEntries';
import { usePersistentEntry } from './usePersistentEntry';

interface PersistentBannerProps extends Pick<ViewProps, 'onLayout'> {
  onShow?: () => void;
  onHide?: () => void;
}

const NEWS_LOOK = { icon: 'star', bgColor: AppColors.secondary_green };
const WARNING_LOOK = { icon: 'notifications_off', bgColor: AppColors.secondary_pink };

/** Tells of this version's news, of a newer version, or that notifications are off: one thing at a time. */
export const PersistentBanner = memo(function PersistentBanner({ onShow, onHide, onLayout }: PersistentBannerProps) {
  const { chosen, status, drop } = usePersistentEntry();
  const [isHidden, setHidden] = useState(false);

  const report = useEffectEvent(() => (chosen ? onShow : onHide)?.());
  useEffect(() => {
    report();
    if (chosen) {
      logEvent({ name: 'persistant_banner_show', params: { type: chosen.type } });
    }
  }, [chosen]);

  const follow = ({ type }: PersistentBannerEntry) => {
    if (type === 'WHAT_NEWS') {
      setReadyShowWhatNew();
      setHidden(true);
    } else if (type === 'NEED_UPDATE') {
      logEvent({ name: 'home_update_app_click' });
      openStore();
      drop(type);
    } else {
      NavigationServices.navigate('NotificationRequestPermission');
      drop(type);
    }
    logEvent({ name: 'persistant_banner_click', params: { type } });
  };

  const look = chosen?.type === 'OFF_NOTIFICATION' ? WARNING_LOOK : NEWS_LOOK;
  return (
    <HeldPlace name="notice" status={status}>
      {chosen && !isHidden && (
        <View onLayout={onLayout} style={styles.banner}>
          <PersistentBannerCard
            clickAction={() => follow(chosen)}
            icon={chosen.icon || look.icon}
            backgroundColor={chosen.bgColor || look.bgColor}
            txtTitle={chosen.txtTitle}
            txtDes={chosen.txtDes}
            iconBtn={chosen.iconBtn}
            txtBtn={chosen.txtBtn}
            iconBtnStyle={styles.arrow}
          />
        </View>
      )}
    </HeldPlace>
  );
});

const styles = StyleSheet.create({
  banner: { paddingHorizontal: AppSpaces.S8 },
  arrow: { height: 12, width: 7 },
});
