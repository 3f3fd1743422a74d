/*
 * Renders the entry chosen by usePersistentEntry as a card inside a ReservedSlot, and tells the
 * parent through onShow or onHide whether there is one. A tap runs the action for the entry's
 * type. The update and notification cases then dismiss the entry, which makes the hook choose
 * again from the rest, while release notes are only hidden by local state.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { setReadyShowWhatNew } from '@/flows/whatNew/whatNew';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { openStore } from '@/utils/functional/externalApps';
import { NavigationServices } from '@/utils/NavigationServices';

import { PersistentBannerCard } from './PersistentBannerCard';
import type { PersistentBannerEntry } from './persistentBannerEntries';
import { ReservedSlot } from './ReservedSlot';
import { usePersistentEntry } from './usePersistentEntry';

interface PersistentBannerProps extends Pick<ViewProps, 'onLayout'> {
  onShow?: () => void;
  onHide?: () => void;
}

const NEWS_STYLE = { icon: 'star', bgColor: AppColors.secondary_green };
const WARNING_STYLE = { icon: 'notifications_off', bgColor: AppColors.secondary_pink };

/** Shows one notice at a time: release notes, an available update, or that notifications are off. */
export const PersistentBanner = memo(function PersistentBanner({ onShow, onHide, onLayout }: PersistentBannerProps) {
  const { chosen, status, dismiss } = usePersistentEntry();
  const [isHidden, setHidden] = useState(false);

  // Reads the latest callbacks when called, so the effect can depend on chosen alone and doesn't
  // rerun when the parent passes new functions.
  const report = useEffectEvent(() => (chosen ? onShow : onHide)?.());
  // Also runs on mount, when nothing has been chosen yet, so onHide is called first. A reload that
  // yields a new entry object reports and logs it again, even if its type is the same.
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
      dismiss(type);
    } else {
      NavigationServices.navigate('NotificationRequestPermission');
      dismiss(type);
    }
    logEvent({ name: 'persistant_banner_click', params: { type } });
  };

  // Fills in only what the entry leaves empty: an OFF_NOTIFICATION entry with an empty icon and
  // its own bgColor gets notifications_off on its own colour.
  const defaults = chosen?.type === 'OFF_NOTIFICATION' ? WARNING_STYLE : NEWS_STYLE;
  return (
    <ReservedSlot name="notice" status={status}>
      {chosen && !isHidden && (
        <View onLayout={onLayout} style={styles.banner}>
          <PersistentBannerCard
            clickAction={() => follow(chosen)}
            icon={chosen.icon || defaults.icon}
            backgroundColor={chosen.bgColor || defaults.bgColor}
            txtTitle={chosen.txtTitle}
            txtDes={chosen.txtDes}
            iconBtn={chosen.iconBtn}
            txtBtn={chosen.txtBtn}
            iconBtnStyle={styles.arrow}
          />
        </View>
      )}
    </ReservedSlot>
  );
});

const styles = StyleSheet.create({
  banner: { paddingHorizontal: AppSpaces.S8 },
  arrow: { height: 12, width: 7 },
});
