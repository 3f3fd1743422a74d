import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getInitialNotificationHandle } from '@/flows/push/pushRouting';
import type { LaunchProgress } from '@/hooks/navigation/LaunchProgressContext';
import type { PushMessage } from '@/models/PushMessage';
import { SaveNotificationAction } from '@/state/DynamicLinkReducer/actions';
import { dynamicLinkSelector, initialNotificationSelector, sessionIdSelector } from '@/state/selectors';

import { followPendingLink } from './followPendingLink';
import { preparePush } from './preparePush';

/** The longest that a screen transition takes. */
const TRANSITION_MS = 350;
/** A link or push tap is delivered before the app becomes active, and resuming may reset the tabs. */
const RESUME_DELAY_MS = 1000;

/**
 * Runs the launch steps in order, pausing while another screen covers the tabs.
 * Also follows a later link or notification that couldn't be opened when it arrived.
 */
export function useLaunchChain(isFocused: boolean) {
  const dispatch = useDispatch();
  const sessionId = useSelector(sessionIdSelector.selector, sessionIdSelector.equalityFn);
  const link = useSelector(dynamicLinkSelector.selector, dynamicLinkSelector.equalityFn);
  const message = useSelector(initialNotificationSelector.selector, initialNotificationSelector.equalityFn);
  const [headProgress, updateProgress] = useState<LaunchProgress>('LOCATION_PERMISSION_ASKED');
  const [isFollowing, setFollowing] = useState(false);
  const canProceed = isFocused && !isFollowing && headProgress !== 'LOCATION_PERMISSION_ASKED';
  const delay = headProgress === 'COMPLETED' ? RESUME_DELAY_MS : TRANSITION_MS;

  const nextStep = canProceed && stepAfter(headProgress, link, message);
  const [session, setSession] = useState(sessionId);
  if (session !== sessionId) {
    // Restart the chain so that the feed reloads for the new user.
    setSession(sessionId);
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
  }, [sessionId]);

  useEffect(() => {
    if (!canProceed || !(link || message)) {
      return;
    }
    const timer = setTimeout(() => {
      const finish = () => setTimeout(setFollowing, TRANSITION_MS, false);
      setFollowing(true);
      if (link) {
        followPendingLink(finish);
      } else {
        dispatch(SaveNotificationAction());
        getInitialNotificationHandle(message);
        finish();
      }
    }, delay);
    return () => clearTimeout(timer);
  }, [canProceed, link, message, delay, dispatch]);

  return [headProgress, updateProgress] as const;
}

/** The next step, or undefined while a link or notification has to be opened first. */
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
