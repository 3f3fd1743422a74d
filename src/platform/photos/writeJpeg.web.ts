// expo-image-manipulator's web build resizes in JavaScript, which blocks the page, and leaks a PNG of every result.
import type { JpegChanges, PhotoFile } from './types';

export async function writeJpeg(uri: string, quality: number, { crop, size }: JpegChanges): Promise<PhotoFile> {
  const image = Object.assign(new Image(), { src: uri });
  await image.decode().catch(() => Promise.reject(new Error('không đọc được ảnh')));
  const area = crop ?? { originX: 0, originY: 0, width: image.naturalWidth, height: image.naturalHeight };
  const { width, height } = size ?? area;

  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d')!;
  // Transparent areas would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, width, height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, area.originX, area.originY, area.width, area.height, 0, 0, width, height);

  // `toBlob` waits for idle time, which can take seconds beside a running camera.
  const blob = await (await fetch(canvas.toDataURL('image/jpeg', quality))).blob();
  return { uri: URL.createObjectURL(blob), width, height };
}
