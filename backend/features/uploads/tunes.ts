/*
 * Generates the sample recordings as WAV files, one per melody, named `tune-0` and up. Each note
 * becomes a fixed number of samples of a sine wave, written after a 44-byte header.
 */
import type { Sound } from './records';

const SAMPLE_RATE_HZ = 8000;
const WAV_HEADER_BYTES = 44;

/** Melodies that stand in for sellers' recordings: semitones above A5, three notes a second. */
const tunes = [
  [0, 3, 5, 7, 10, 7, 5, 3, 5, 0, 3, 5, 7, 5, 3, 0],
  [7, 7, 5, 3, 5, 7, 10, 12, 10, 7, 5, 7, 3, 5, 0],
  [0, 5, 7, 5, 10, 7, 5, 3, 0, 3, 5, 7, 5],
];

export const tuneCount = tunes.length;

function synthesizeWav(notes: number[]): Buffer {
  const length = Math.round(SAMPLE_RATE_HZ / 3);
  const wave = Buffer.alloc(WAV_HEADER_BYTES + notes.length * length);
  wave.write('RIFF', 0);
  wave.writeUInt32LE(wave.length - 8, 4);
  wave.write('WAVEfmt ', 8);
  // A 16-byte format chunk follows: PCM, mono, 8 bits per sample.
  wave.writeUInt32LE(16, 16);
  wave.writeUInt16LE(1, 20);
  wave.writeUInt16LE(1, 22);
  wave.writeUInt32LE(SAMPLE_RATE_HZ, 24);
  wave.writeUInt32LE(SAMPLE_RATE_HZ, 28);
  wave.writeUInt16LE(1, 32);
  wave.writeUInt16LE(8, 34);
  wave.write('data', 36);
  wave.writeUInt32LE(wave.length - WAV_HEADER_BYTES, 40);
  // Carried across notes, so the wave doesn't jump where the pitch changes.
  let phase = 0;
  notes.forEach((semitones, index) => {
    for (let at = 0; at < length; at++) {
      const vibrato = 1 + 0.006 * Math.sin((at / SAMPLE_RATE_HZ) * 2 * Math.PI * 6);
      // 880 Hz is A5; 12 semitones double it to 1760 Hz.
      phase += ((880 * 2 ** (semitones / 12) * vibrato) / SAMPLE_RATE_HZ) * 2 * Math.PI;
      // Fades in over 250 samples and out over 500, about 31 and 63 ms.
      const envelope = Math.min(1, at / 250, (length - at) / 500);
      // Samples are unsigned with silence at 128, so values stay between 58 and 198.
      wave[WAV_HEADER_BYTES + index * length + at] = 128 + 70 * envelope * Math.sin(phase);
    }
  });
  return wave;
}

export const sampleSounds = () =>
  new Map<string, Sound>(
    tunes.map((notes, index) => {
      const sound = {
        type: 'audio/wav',
        // A getter, so a tune is synthesized only when read.
        get bytes() {
          return synthesizeWav(notes);
        },
      };
      return [`tune-${index}`, sound];
    }),
  );
