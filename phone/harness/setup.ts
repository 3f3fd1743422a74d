import '@/testing/logs';

import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { configure } from '@testing-library/react-native';

import { takeProblems, watchConsole } from './problems';
import { trackTimers } from './timers';

// Generous, because only a failing walk waits that long.
configure({ asyncUtilTimeout: 60_000 });
watchConsole();
const stopTimers = trackTimers();

const fakes = join(__dirname, '../native');
readdirSync(fakes).forEach(file => require(join(fakes, file)));

// As on a phone, responses and timers update the app at any time, outside `act`.
beforeEach(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

afterEach(() => {
  const problems = takeProblems();
  if (problems.length) {
    throw new Error(`On a phone this would have gone wrong:\n\n${problems.join('\n\n')}`);
  }
});

afterAll(stopTimers);
