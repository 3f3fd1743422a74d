import type { Ref } from 'react';

import type { PhotoFile } from '../photos/types';

export interface CameraPicture extends PhotoFile {
  /** The phone was held sideways, which turns the preview's frame too. */
  isSideways?: boolean;
}

export interface CameraRef {
  /** Resolves with an upright picture of the camera's own size. */
  takePicture(): Promise<CameraPicture>;
}

/** The live picture fills its parent. */
export interface CameraProps {
  ref: Ref<CameraRef>;
  facing: 'back' | 'front';
  /** Browsers have no flash. */
  flash: boolean;
  /** From now on pictures can be taken. */
  onReady: () => void;
  /** The camera is missing or in use. */
  onError: () => void;
}
