import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Spinner } from '@/components/feedback/Spinner';
import type { RequestStatus } from '@/models/RequestStatus';
import { useAnimationPlayer } from '@/platform/animation/useAnimationPlayer';
import { useReducedMotion } from '@/platform/animation/useReducedMotion';
import { AppSpaces } from '@/theme/sizes';

import { statusAnimations } from './statusAnimations';

const START_DELAY_MS: Record<RequestStatus, number> = { REQUEST: 250, SUCCESS: 250, FAILURE: 0 };

/** Plays the animation of one status; without a status, the loading animation stands still. */
export function StatusAnimation({ status }: { status?: RequestStatus }) {
  const reduceMotion = useReducedMotion();
  const { Player } = useAnimationPlayer();
  const [isReady, setReady] = useState(false);
  const [isStarted, setStarted] = useState(false);

  useEffect(() => {
    const timer = status && setTimeout(setStarted, START_DELAY_MS[status], true);
    return () => clearTimeout(timer);
  }, [status]);

  if (!Player) {
    return <View style={styles.box}>{status === 'REQUEST' && <Spinner size="large" />}</View>;
  }
  return (
    <Player
      source={statusAnimations[status ?? 'REQUEST']}
      isPlaying={isReady && isStarted}
      loop={status === 'REQUEST'}
      showLastFrame={reduceMotion}
      style={styles.box}
      onReady={() => setReady(true)}
    />
  );
}

const styles = StyleSheet.create({ box: { height: AppSpaces.S100, justifyContent: 'center' } });
