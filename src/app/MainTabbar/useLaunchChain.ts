import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getInitialNotificationHandle } from '@/flows/push/pushRouting';
import type { LaunchProgress } from '@/hooks/navigation/LaunchProgressContext';
import type { PushMessage } from '@/models/PushMessage';
import { SaveNotificationAction } from '@/state/DynamicLinkReducer/actions';
import { appTokenSelector, dynamicLinkSelector, initialNotificationSelector } from '@/state/selectors';

import { followKeptLink } from './followKeptLink';
import { preparePush } from './preparePush';

/** How long a screen takes at most to come up, in ms. */
const SETTLED = 350;
/** What brings the user back is heard before the app is in front, where the tabs may begin anew. */
const RETURNED = 1000;

/**
 * Hands over, one after another, what the launch left to do, and rests while another screen covers the tabs.
 * A link or notification that comes later, and couldn't be followed then, is followed here too.
 */
export function useLaunchChain(isFocused: boolean) {
  const dispatch = useDispatch();
  const token = useSelector(appTokenSelector.selector, appTokenSelector.equalityFn);
  const link = useSelector(dynamicLinkSelector.selector, dynamicLinkSelector.equalityFn);
  const message = useSelector(initialNotificationSelector.selector, initialNotificationSelector.equalityFn);
  const [headProgress, updateProgress] = useState<LaunchProgress>('LOCATION_PERMISSION_ASKED');
  const [isFollowing, setFollowing] = useState(false);
  const isFree = isFocused && !isFollowing && headProgress !== 'LOCATION_PERMISSION_ASKED';
  const delay = headProgress === 'COMPLETED' ? RETURNED : SETTLED;

  const nextStep = isFree && stepAfter(headProgress, link, message);
  const [session, setSession] = useState(token);
  if (session !== token) {
    // The feed has to come anew for another user.
    setSession(token);
    updateProgress('LOCATION_PERMISSION_ASKED');
  } else if (nextStep) {
    updateProgress(nextStep);
  }

  useEffect(() => {
    let isCurrent = true;
    preparePush().then(() => isCurrent && updateProgress('NOTIFICATION_PERMISSION_ASKED'));
    return () => {
      isCurrent = false;
    };
  }, [token]);

  useEffect(() => {
    if (!isFree || !(link || message)) {
      return;
    }
    const timer = setTimeout(() => {
      const finish = () => setTimeout(setFollowing, SETTLED, false);
      setFollowing(true);
      if (link) {
        followKeptLink(finish);
      } else {
        dispatch(SaveNotificationAction());
        getInitialNotificationHandle(message);
        finish();
      }
    }, delay);
    return () => clearTimeout(timer);
  }, [isFree, link, message, delay, dispatch]);

  return [headProgress, updateProgress] as const;
}

/** What follows by itself, unless something has to be opened first. */
function stepAfter(progress: LaunchProgress, link?: string, message?: PushMessage): LaunchProgress | undefined {
  switch (progress) {
    case 'NOTIFICATION_PERMISSION_ASKED':
      return link ? undefined : 'DYNAMIC_LINK_CHECKED';
    case 'DYNAMIC_LINK_CHECKED':
      return 'INITIAL_NOTIFICATION_CHECKING';
    case 'INITIAL_NOTIFICATION_CHECKING':
      return message ? undefined : 'INITIAL_NOTIFICATION_CHECKED';
    case 'INITIAL_NOTIFICATION_CHECKED':
      return 'COMPLETED';
    default:
      return undefined;
  }
}
