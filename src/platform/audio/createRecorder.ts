import { AudioModule, AudioQuality, type AudioRecorder, RecordingPresets } from 'expo-audio';
import { Platform } from 'react-native';

const { android, ios, extension, sampleRate, numberOfChannels, bitRate } = RecordingPresets.HIGH_QUALITY;

/** AAC in an .m4a file. The native constructor takes the settings of its own platform, flattened. */
const audioSet = {
  extension,
  sampleRate,
  numberOfChannels,
  bitRate,
  ...(Platform.OS === 'ios' ? { ...ios, audioQuality: AudioQuality.HIGH } : { ...android, audioSource: 'default' }),
  isMeteringEnabled: true,
};

/** Each recorder writes a new file in the cache directory. */
export const createRecorder = (): AudioRecorder => new AudioModule.AudioRecorder(audioSet);
