import { type Backend, startBackend } from '../backend/core/backend';

import { type Browser, launchBrowser } from './browser';
import { type Line, printTable } from './table';

/** One build under test, with its own backend and browser. */
export interface Subject {
  backend: Backend;
  browser: Browser;
}

interface Part<Round> {
  title: string;
  rounds: number;
  /** Long measurements run in parallel so that all builds see the same load; short ones alternate. */
  order: 'together' | 'inTurns';
  /** Adds records to each build's backend. */
  prepare?(backend: Backend): void;
  /** Runs once before the rounds, to fill the backend's caches. */
  warmUp?(subject: Subject): Promise<unknown>;
  measure(subject: Subject): Promise<Round>;
  lines: Line<NoInfer<Round>>[];
}

/** Returns a function that measures the built folders and prints a column for each. */
export const part =
  <Round>({ title, order, prepare, warmUp, measure, lines, ...defaults }: Part<Round>) =>
  async (folders: string[], rounds = defaults.rounds) => {
    console.log(`\n${title}; rounds: ${rounds}`);
    const subjects = await Promise.all(
      folders.map(async name => {
        const backend = await startBackend({ builtApp: name });
        prepare?.(backend);
        return { name, backend, browser: launchBrowser(), rounds: [] as Round[] };
      }),
    );
    const measureRound = async (subject: (typeof subjects)[number]) => subject.rounds.push(await measure(subject));
    try {
      await Promise.all(subjects.map(subject => warmUp?.(subject)));
      for (let round = 0; round < rounds; round++) {
        if (order === 'together') {
          await Promise.all(subjects.map(measureRound));
        } else {
          // Alternates the order so that no build always goes first.
          for (const subject of round % 2 ? [...subjects].reverse() : subjects) {
            await measureRound(subject);
          }
        }
      }
      printTable(lines, subjects);
    } finally {
      await Promise.all(subjects.flatMap(({ backend, browser }) => [backend.close(), browser.close()]));
    }
  };
