import type { AppConfig } from '@/models/AppConfig';

import type { ContentBlockKey } from './contentBlocks';

declare module '../../core/db' {
  interface Db {
    contentBlocks: Partial<Record<ContentBlockKey, unknown>>;
    /** Blocks that a user has confirmed, which aren't sent to that user again. */
    confirmedBlocks: { personId: number; key?: string }[];
    appConfig: AppConfig;
  }
}
