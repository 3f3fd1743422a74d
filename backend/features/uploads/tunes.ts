import type { Sound } from './records';

const RATE = 8000;
const HEADER = 44;

/** What the sample sellers whistle in place of a spoken pitch: steps above A4, one every third of a second. */
const tunes = [
  [0, 3, 5, 7, 10, 7, 5, 3, 5, 0, 3, 5, 7, 5, 3, 0],
  [7, 7, 5, 3, 5, 7, 10, 12, 10, 7, 5, 7, 3, 5, 0],
  [0, 5, 7, 5, 10, 7, 5, 3, 0, 3, 5, 7, 5],
];

export const tuneCount = tunes.length;

function whistle(steps: number[]): Buffer {
  const length = Math.round(RATE / 3);
  const wave = Buffer.alloc(HEADER + steps.length * length);
  wave.write('RIFF', 0);
  wave.writeUInt32LE(wave.length - 8, 4);
  wave.write('WAVEfmt ', 8);
  // Sixteen bytes of format follow: uncompressed, one channel, a byte a sample.
  wave.writeUInt32LE(16, 16);
  wave.writeUInt16LE(1, 20);
  wave.writeUInt16LE(1, 22);
  wave.writeUInt32LE(RATE, 24);
  wave.writeUInt32LE(RATE, 28);
  wave.writeUInt16LE(1, 32);
  wave.writeUInt16LE(8, 34);
  wave.write('data', 36);
  wave.writeUInt32LE(wave.length - HEADER, 40);
  let phase = 0;
  steps.forEach((step, index) => {
    for (let at = 0; at < length; at++) {
      const vibrato = 1 + 0.006 * Math.sin((at / RATE) * 2 * Math.PI * 6);
      phase += ((880 * 2 ** (step / 12) * vibrato) / RATE) * 2 * Math.PI;
      const swell = Math.min(1, at / 250, (length - at) / 500);
      wave[HEADER + index * length + at] = 128 + 70 * swell * Math.sin(phase);
    }
  });
  return wave;
}

export const sampleSounds = () =>
  new Map<string, Sound>(
    tunes.map((steps, index) => {
      const sound = {
        type: 'audio/wav',
        get bytes() {
          return whistle(steps);
        },
      };
      return [`tune-${index}`, sound];
    }),
  );
