import { format } from 'node:util';

import { LogBox } from 'react-native';

const MAX_LENGTH = 2000;

const problems = new Set<string>();
const ignored: (string | RegExp)[] = [];

/** Fails the walk at its end, even if the app catches or survives what happened. */
export const reportProblem = (text: string): void => void problems.add(text.slice(0, MAX_LENGTH));

/** Reports whatever a development build shows in a red or yellow box. React logs errors caught by a boundary too. */
export function watchConsole(): void {
  LogBox.ignoreLogs = patterns => void ignored.push(...patterns);
  for (const level of ['error', 'warn'] as const) {
    console[level] = (...parts: unknown[]) => {
      const text = format(...parts);
      if (!ignored.some(pattern => (typeof pattern === 'string' ? text.includes(pattern) : pattern.test(text)))) {
        reportProblem(`console.${level}: ${text}`);
      }
    };
  }
}

/** Returns what was reported so far, and forgets it. */
export function takeProblems(): string[] {
  const taken = [...problems];
  problems.clear();
  return taken;
}
