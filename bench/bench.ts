/*
 * Runs the chosen measurements one after another on the local browser build and on any builds to
 * compare it with. Arguments and folders are checked before the first part starts, so a typing
 * mistake costs no measuring time.
 */
import { existsSync } from 'node:fs';
import { availableParallelism, loadavg } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { chat } from './parts/chat';
import { grid } from './parts/grid';
import { item } from './parts/item';
import { scroll } from './parts/scroll';
import { start } from './parts/start';
import { SLOWDOWN } from './slowPhone';

/**
 * The order here is the order of a run without names, and of the usage text.
 */
const parts = new Map(Object.entries({ start, scroll, grid, chat, item }));

const USAGE = `Usage: npm run bench -- [${[...parts.keys()].join('] [')}] [--against <built folder>] [--rounds <n>]`;

async function bench() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: { against: { type: 'string', multiple: true, default: [] }, rounds: { type: 'string' } },
  });
  const names = positionals.length ? positionals : [...parts.keys()];
  const rounds = values.rounds === undefined ? undefined : Number(values.rounds);
  // Text that is no number becomes NaN, which `!(rounds >= 1)` refuses and `rounds < 1` would let
  // through. Undefined leaves each part its own default.
  if (names.some(name => !parts.has(name)) || (rounds !== undefined && !(rounds >= 1))) {
    throw new Error(USAGE);
  }
  const folders = ['dist/web', ...values.against];
  const missing = folders.find(folder => !existsSync(join(folder, 'index.html')));
  if (missing) {
    throw new Error(`${missing} holds no browser build.`);
  }

  console.log(`Processor slowed ${SLOWDOWN} times. Figures are medians, with the range of the rounds.`);
  for (const name of names) {
    await parts.get(name)!(folders, rounds);
    const load = loadavg()[0]!;
    // With 8 processors the warning comes above a load of 6.
    if (load > availableParallelism() * 0.75) {
      console.log(`  The machine is busy (load ${load.toFixed(1)}): compare the columns, but don't judge the aims.`);
    }
  }
}

bench().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
