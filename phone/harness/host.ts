import type WebSocket from 'ws';

import type { Backend } from '../../backend/core/backend';

interface Host {
  /** This walk's own backend. */
  backend: Backend;
  /** Whether the walk's file starts with a `@with-accounts` docblock. */
  hasAccounts: boolean;
  /** app.config.ts as a native build embeds it. */
  appConfig: string;
  /** Node's own networking; the globals are React Native's. */
  node: { fetch: typeof fetch; Blob: typeof Blob; FormData: typeof FormData; WebSocket: typeof WebSocket };
}

export const { backend, hasAccounts, appConfig, node } = (globalThis as unknown as { host: Host }).host;
