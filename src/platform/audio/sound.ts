import { type AudioStatus, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import type { OpenSound } from './types';

/** Prepares the audio session. The lock screen shows controls only for sound that doesn't mix with other apps'. */
export const setup = (allowsRecording = false): Promise<void> =>
  setAudioModeAsync({
    allowsRecording,
    interruptionMode: 'doNotMix',
    playsInSilentMode: true,
    shouldPlayInBackground: true,
  });

export const openSound: OpenSound = ({ url, title, artist, album }, repeats, onState) => {
  const player = createAudioPlayer({ uri: url });
  player.loop = repeats;
  let hasLoaded = false;
  let isOnLockScreen = false;

  const report = ({ error, isLoaded, isBuffering, playing }: AudioStatus) => {
    hasLoaded ||= isLoaded;
    if (error) {
      onState('stopped');
    } else if (hasLoaded) {
      onState(isBuffering ? 'buffering' : playing ? 'playing' : 'paused');
    }
  };
  const subscription = player.addListener('playbackStatusUpdate', report);
  // A local file may have loaded before the listener was added.
  const firstReport = setTimeout(() => report(player.currentStatus));

  return {
    play() {
      player.play();
      if (!isOnLockScreen) {
        isOnLockScreen = true;
        // The library answers the remote play and pause itself, and its service keeps Android playing in the background.
        player.setActiveForLockScreen(true, { title, artist, albumTitle: album });
      }
    },
    pause: () => player.pause(),
    // Without the tolerances, iOS may land anywhere near the position.
    seekTo: seconds => player.seekTo(seconds, 0, 0),
    getProgress: () => ({ position: player.currentTime, duration: player.duration }),
    release() {
      clearTimeout(firstReport);
      subscription.remove();
      // Pausing hands the audio focus back to other apps. `remove` only unregisters the player; `release` frees it.
      player.pause();
      player.remove();
      player.release();
    },
  };
};
