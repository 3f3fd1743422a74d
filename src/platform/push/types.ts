import type { PushMessage } from '@/models/PushMessage';

export type PushPermission = 'authorized' | 'provisional' | 'denied';

export type PushListener = (message: PushMessage) => void;

/** Ends a subscription. */
export type Unsubscribe = () => void;
