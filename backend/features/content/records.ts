import type { AppConfig } from '@/models/AppConfig';

import type { ContentBlockKey } from './contentBlocks';

declare module '../../core/db' {
  interface Db {
    contentBlocks: Partial<Record<ContentBlockKey, unknown>>;
    /** Blocks that a person has confirmed and doesn't get again. */
    confirmedBlocks: { personId: number; key?: string }[];
    appConfig: AppConfig;
  }
}
