import { useEffect, useState } from 'react';

import type { Animation } from '@/platform/animation/Animation';
import type { AnimationDocument } from '@/platform/animation/types';
import { runAfterInteractions } from '@/platform/interactions/interactions';

type Player = typeof Animation;
type Loaded = [AnimationDocument, Player];

const loaded = new Map<string, Promise<Loaded>>();

async function fetchDocument(link: string): Promise<AnimationDocument> {
  const answer = await fetch(link);
  const document = await answer.json();
  if (!Array.isArray(document?.layers)) {
    throw new Error(`No animation (${answer.status})`);
  }
  return document;
}

/** The animation of this link with what plays it; nothing until both are there, or when one can't be had. */
export function useAnimation(link?: string) {
  const [animation, setAnimation] = useState<{ document: AnimationDocument; Player: Player }>();

  useEffect(() => {
    if (!link) {
      return;
    }
    let isGone = false;
    const load = () => {
      if (!loaded.has(link)) {
        const player = import('@/platform/animation/Animation').then(module => module.Animation);
        loaded.set(link, Promise.all([fetchDocument(link), player]));
      }
      loaded.get(link)!.then(
        ([document, Player]) => isGone || setAnimation({ document, Player }),
        error => {
          loaded.delete(link);
          console.log('An animation of the first slides is missing:', (error as Error).message);
        },
      );
    };
    const cancel = runAfterInteractions(load);
    return () => {
      isGone = true;
      cancel();
    };
  }, [link]);
  return animation;
}
