import { type AudioStatus, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import type { OpenSound, SoundState } from './types';

let allowsRecording = false;

/** Prepares the audio session. The lock screen shows controls only for sound that doesn't mix with other apps'. */
export const setup = (): Promise<void> =>
  setAudioModeAsync({
    allowsRecording,
    interruptionMode: 'doNotMix',
    playsInSilentMode: true,
    shouldPlayInBackground: true,
  });

/** iOS ends a running recording when the session is set up without this. */
export function setRecordingMode(isOn: boolean): Promise<void> {
  allowsRecording = isOn;
  return setup();
}

function stateOf({ isBuffering, playing, timeControlStatus }: AudioStatus): SoundState {
  // iOS calls any empty buffer buffering, also that of a paused or finished track.
  if (isBuffering && timeControlStatus !== 'paused') {
    return 'buffering';
  }
  return playing ? 'playing' : 'paused';
}

export const openSound: OpenSound = ({ url, title, artist, album }, repeats, onState) => {
  const player = createAudioPlayer({ uri: url });
  player.loop = repeats;
  let hasLoaded = false;
  let isOnLockScreen = false;

  const report = (status: AudioStatus) => {
    hasLoaded ||= status.isLoaded;
    if (status.error) {
      onState('stopped');
    } else if (hasLoaded) {
      onState(stateOf(status));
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
      // Pausing hands the audio session back to other apps, so on iOS it would also end a recording.
      if (player.playing || player.isBuffering) {
        player.pause();
      }
      // `remove` only unregisters the player; `release` frees it.
      player.remove();
      player.release();
    },
  };
};
