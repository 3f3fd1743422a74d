/*
 * The types that the native and web push modules share.
 */
import type { PushMessage } from '@/models/PushMessage';

export type PushPermission = 'authorized' | 'provisional' | 'denied';

export type PushListener = (message: PushMessage) => void;

export type Unsubscribe = () => void;
