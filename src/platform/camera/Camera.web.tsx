// expo-camera's web view is limited to 640 x 480, and leaves the camera on when it unmounts while starting.
import { type CSSProperties, useEffect, useImperativeHandle, useRef } from 'react';

import { useEffectEvent } from '../react/useEffectEvent';

import type { CameraProps } from './types';

/**
 * The browser treats these as a preference and may open the camera at another size.
 */
const IDEAL_SIZE_PX = { width: 1920, height: 1440 };

/**
 * Copies the current frame at the stream's actual size into a JPEG data URL. The mirroring of the
 * front camera is only CSS, so the picture isn't mirrored.
 */
async function takePicture(video: HTMLVideoElement) {
  const size = { width: video.videoWidth, height: video.videoHeight };
  const canvas = Object.assign(document.createElement('canvas'), size);
  canvas.getContext('2d')!.drawImage(video, 0, 0);
  return { ...size, uri: canvas.toDataURL('image/jpeg') };
}

const stop = (stream?: MediaStream) => stream?.getTracks().forEach(track => track.stop());

const openCamera = async (facing: CameraProps['facing']) =>
  navigator.mediaDevices.getUserMedia({
    video: { ...IDEAL_SIZE_PX, facingMode: facing === 'front' ? 'user' : 'environment' },
  });

export function Camera({ ref, facing, onReady, onError }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const fail = useEffectEvent(onError);
  useImperativeHandle(ref, () => ({ takePicture: () => takePicture(video.current!) }), []);

  useEffect(() => {
    let isCurrent = true;
    // A refused request resolves to undefined, so neither handler below rejects, and the first one
    // reports the failure.
    const opening = openCamera(facing).catch(() => undefined);
    void opening.then(stream => {
      if (isCurrent && stream) {
        video.current!.srcObject = stream;
      } else if (isCurrent) {
        fail();
      }
    });
    return () => {
      isCurrent = false;
      // The request may still be running at unmount or when `facing` changes. Chaining on it also
      // stops a stream that arrives late, which would otherwise keep the camera on.
      void opening.then(stop);
    };
  }, [facing]);

  const transform = facing === 'front' ? 'scaleX(-1)' : undefined;
  // `playing` comes once the video has frames and a size, which `takePicture` needs. It comes
  // again after a switch of camera.
  return <video ref={video} autoPlay muted playsInline style={{ ...fill, transform }} onPlaying={onReady} />;
}

const fill: CSSProperties = { height: '100%', objectFit: 'cover', position: 'absolute', width: '100%' };
