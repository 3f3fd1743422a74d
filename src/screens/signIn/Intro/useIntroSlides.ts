/*
 * Chooses between three slide lists, in order of preference: fetched, stored and built-in. One
 * request is made after mounting, and its outcome decides which list is returned, so callers get a
 * list with at least one slide at any time.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { RequestStatus } from '@/models/RequestStatus';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { getAppRemoteConfigPublishService, KEY_DATA_INTRO_SCREEN } from '@/services/remoteConfig/remoteConfig';
import { GetIntroSuccessAction, type IntroSlide } from '@/state/AuthPersistent/actions';
import type { RootState } from '@/state/store';

import { entries } from './entries';

const introListSelector = ({ AuthPersistent }: RootState) => AuthPersistent.introList;

/** The server's slides; the cached ones until they load, and the built-in ones if there are none. */
export function useIntroSlides(): IntroSlide[] {
  const dispatch = useDispatch();
  const stored = useSelector(introListSelector);
  const [fetched, setFetched] = useState<IntroSlide[]>();
  const [status, setStatus] = useState<RequestStatus>('REQUEST');

  useEffect(() => {
    const load = async () => {
      try {
        const { data } = await getAppRemoteConfigPublishService(KEY_DATA_INTRO_SCREEN);
        // Invalid JSON throws here, before the status is set, and so counts as a failure.
        const list = typeof data === 'string' ? JSON.parse(data) : data;
        setStatus(data ? 'SUCCESS' : 'FAILURE');
        // The text 'null' is a success without a list: nothing is stored, and the built-in slides
        // are shown.
        if (list) {
          setFetched(list);
          // Dispatched before its shape has been checked, which is why the stored list goes
          // through hasSlides as well.
          dispatch(GetIntroSuccessAction(list));
        }
      } catch {
        setStatus('FAILURE');
      }
    };
    return runAfterInteractions(load);
  }, [dispatch]);

  if (hasSlides(fetched)) {
    return fetched;
  }
  // After a successful response such as '[]' the stored slides are passed over, since the server
  // no longer offers them. They remain in use while loading and after a failure.
  return status !== 'SUCCESS' && hasSlides(stored) ? stored : entries;
}

/** The list is hand-edited remote config, so its shape can't be trusted. */
const hasSlides = (list?: IntroSlide[]): list is IntroSlide[] =>
  Array.isArray(list) && list.length > 0 && list.every(slide => typeof slide?.des === 'string');
