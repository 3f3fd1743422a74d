import { NavigationContainerRefContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { DraftChoice } from '@/models/PostDraft';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppEvents } from '@/utils/AppEvents';

import { type PostDraftChoiceRef, PostDraftChoiceSheet } from './PostDraftChoiceSheet';

/** Shows the question of `offerDraft` above whatever is open. Mount it once in the app. */
export function PostDraftOffer() {
  const container = use(NavigationContainerRefContext);
  const sheet = useRef<PostDraftChoiceRef>(null);
  const onChoice = useRef<(choice: DraftChoice) => void>(undefined);
  const screenBelow = useRef<string>(undefined);

  const getTopScreen = () => container?.getRootState()?.routes.at(-1)?.key;

  useAppEvent(AppEvents.OFFER_POST_DRAFT, callback => {
    onChoice.current = callback;
    screenBelow.current = getTopScreen();
    sheet.current?.open();
  });

  // A link or a push message may open another screen, which the sheet would cover.
  const closeIfLeft = useEffectEvent(() => getTopScreen() !== screenBelow.current && sheet.current?.close());
  useEffect(() => container?.addListener('state', () => void closeIfLeft()), [container]);

  return <PostDraftChoiceSheet ref={sheet} onSelection={choice => onChoice.current?.(choice)} />;
}
