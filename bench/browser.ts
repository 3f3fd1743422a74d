// Playwright sends `Runtime.enable` to every page, which slows a large script more than a small one and distorts
// comparisons. So the bench uses the DevTools protocol directly and enables only what it needs.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Readable, Writable } from 'node:stream';

import type { CDPSession } from '@playwright/test';

import { disableFeaturesFlag, findChromium } from '../scripts/chromium.mjs';

const FLAGS = [
  '--headless',
  '--no-sandbox',
  '--no-first-run',
  '--no-startup-window',
  '--hide-scrollbars',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-dev-shm-usage',
  '--disable-extensions',
  disableFeaturesFlag,
  '--remote-debugging-pipe',
];

export type Send = CDPSession['send'];

export interface Browser {
  /** Sends commands to a page's session, or without an id to the browser. */
  session(sessionId?: string): Send;
  close(): Promise<void>;
}

interface Reply {
  id?: number;
  result?: unknown;
  error?: { message: string };
}

export function launchBrowser(): Browser {
  const profile = mkdtempSync(join(tmpdir(), 'morvani-bench-'));
  // Chromium reads commands from descriptor 3, replies on 4, and exits when they close.
  const chromium = spawn(findChromium()!, [...FLAGS, `--user-data-dir=${profile}`], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
  });
  const commands = chromium.stdio[3] as Writable;
  const replies = chromium.stdio[4] as Readable;
  const pending = new Map<number | undefined, (reply: Reply) => void>();
  let lastId = 0;
  let buffered = '';

  replies.setEncoding('utf8').on('data', (text: string) => {
    const messages = (buffered + text).split('\0');
    buffered = messages.pop()!;
    for (const message of messages) {
      const reply: Reply = JSON.parse(message);
      pending.get(reply.id)?.(reply);
      pending.delete(reply.id);
    }
  });
  const exited = once(chromium, 'close').then(() => {
    pending.forEach(settle => settle({ error: { message: 'Chromium has exited' } }));
    rmSync(profile, { recursive: true, force: true, maxRetries: 3 });
  });

  return {
    session: sessionId => (method, params) =>
      new Promise((resolve, reject) => {
        pending.set(++lastId, ({ result, error }) =>
          error ? reject(new Error(`${method}: ${error.message}`)) : resolve(result as never),
        );
        commands.write(`${JSON.stringify({ id: lastId, sessionId, method, params })}\0`);
      }),
    close: () => {
      commands.end();
      return exited;
    },
  };
}
