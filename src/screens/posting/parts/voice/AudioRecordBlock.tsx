import { useEffect, useRef } from 'react';
import { Keyboard, View } from 'react-native';

import type { BottomSheetRef } from '@/components/sheets/BottomSheet';
import { useSettledUrl } from '@/hooks/audio/useSettledUrl';
import { useVoiceTrack } from '@/hooks/audio/useVoiceTrack';
import { player } from '@/platform/audio/player';

import { AudioPreviewCard } from './AudioPreviewCard';
import { AudioRecorderSheet } from './AudioRecorderSheet';
import { AudioRecordPrompt } from './AudioRecordPrompt';

interface AudioRecordBlockProps {
  /** A recording's address, or the link of the pitch that the item already has. */
  url?: string;
  /** Called without a location when the pitch is deleted. */
  onChange: (location?: string) => void;
  /** Called with true once a recording is finished, and with false after `onChange` has received it. */
  onAwaitsRecording: (awaits: boolean) => void;
  isFocused: boolean;
}

const LOAD_DELAY_MS = 1000;

/** The posting form's voice pitch: an invitation to record one, or a small player. */
export function AudioRecordBlock({ url, onChange, onAwaitsRecording, isFocused }: AudioRecordBlockProps) {
  const recorderSheet = useRef<BottomSheetRef>(null);
  const loadedUrl = useSettledUrl(url, LOAD_DELAY_MS);
  const track = loadedUrl
    ? { id: loadedUrl, url: loadedUrl, title: 'audio track', artist: "Pellino's user" }
    : undefined;
  useVoiceTrack(track, { isFocused, getStart: interrupted => ({ position: interrupted?.position }) });

  // A sheet stays above a screen that a push message opens, and would keep the microphone on.
  useEffect(() => {
    if (!isFocused) {
      recorderSheet.current?.close();
    }
  }, [isFocused]);

  const record = () => {
    player.pause();
    Keyboard.dismiss();
    recorderSheet.current?.open();
  };

  return (
    <View>
      {track ? (
        <AudioPreviewCard isFocused={isFocused} onDeletePress={() => onChange(undefined)} onRenewPress={record} />
      ) : (
        <AudioRecordPrompt onPressRecord={record} />
      )}
      <AudioRecorderSheet ref={recorderSheet} onAwaitsRecording={onAwaitsRecording} onDone={onChange} />
    </View>
  );
}
