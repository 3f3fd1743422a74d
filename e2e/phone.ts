import { test as base } from '@playwright/test';

import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { type Backend, startBackend } from '../backend/backend';
import type { Item } from '../backend/db';

export { expect } from '@playwright/test';

/** Each journey has a backend of its own; `page` is a phone that talks to it. */
export const test = base.extend<{ backend: Backend }>({
  backend: async ({}, use) => {
    const backend = await startBackend();
    await use(backend);
    await backend.close();
  },
  baseURL: ({ backend }, use) => use(backend.url),
});

/** What the feed shows first. */
export const newestItem = ({ db }: Backend): Item =>
  db.items.filter(({ statusId }) => statusId === PRODUCT_STATUS.DANG_BAN).sort((one, other) => +other.createdAt - +one.createdAt)[0]!;
