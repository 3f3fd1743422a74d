import { constants } from 'node:os';

import { maxParallelJobs } from './machine.mjs';
import { exitWith, onInterrupt, runInBackgroundByDefault, signalChildren } from './project.mjs';

const KILL_AFTER_MS = 5000;

let interruptedBy;

const secondsSince = start => `${((performance.now() - start) / 1000).toFixed(1)} s`;
const describe = ({ passed, failed }) => `${passed} passed, ${failed} failed`;
const printLine = (mark, name, time, note = '') =>
  console.log(`${mark} ${name.padEnd(12)}${time.padStart(8)}  ${note}`.trimEnd());

/** The named steps and their dependencies, in table order. No names means every step. */
function select(steps, names) {
  const all = Object.keys(steps);
  const withNeeds = name => {
    if (!all.includes(name)) {
      exitWith(new Error(`There is no step "${name}". The steps are: ${all.join(', ')}.`));
    }
    return [name, ...(steps[name].needs ?? []).flatMap(withNeeds)];
  };
  const selected = (names.length ? names : all).flatMap(withNeeds);
  return all.filter(name => selected.includes(name));
}

async function runStep(name, { needs = [], run }, results) {
  const missing = needs.filter(need => !results.get(need).ok);
  if (missing.length) {
    printLine('-', name, '', `not run: needs ${missing.join(', ')}`);
    return { ok: false };
  }
  const start = performance.now();
  let result;
  try {
    result = { ok: true, tests: (await run())?.tests };
  } catch (error) {
    result = { ok: false, tests: error.tests, output: error.message };
  }
  if (!interruptedBy) {
    printLine(result.ok ? '✓' : '✗', name, secondsSince(start), result.tests && describe(result.tests));
  }
  return result;
}

function report(results, start) {
  const totals = { passed: 0, failed: 0 };
  for (const [name, { ok, tests = { passed: 0, failed: 0 }, output }] of results) {
    if (output) {
      console.log(`\n── ${name} ${'─'.repeat(60)}\n${output}`);
    }
    totals.passed += tests.passed;
    // A step that failed or was skipped counts as one failure even if none of its tests failed.
    totals.failed += ok ? tests.failed : Math.max(1, tests.failed);
  }
  const failedSteps = [...results.keys()].filter(name => !results.get(name).ok);
  const advice = failedSteps.length ? `; to repeat the failed ones: npm test -- ${failedSteps.join(' ')}` : '';
  console.log(`\nThe steps took ${secondsSince(start)}${advice}`);
  if (totals.passed || totals.failed) {
    console.log(describe(totals));
  }
  process.exitCode = totals.failed ? 1 : 0;
}

/**
 * Runs steps in parallel and prints their results. A step has
 * - `run`: throws or rejects to fail; the error's message is its output,
 * - `needs`: the steps that must pass first,
 * - `timeSensitive`: its tests have time-outs, so no two such steps run at once.
 */
export async function runSteps(steps, names) {
  const start = performance.now();
  const slots = maxParallelJobs({ cores: 2, gigabytes: 4 });
  const waiting = new Set(select(steps, names));
  const running = new Map();
  const results = new Map();

  // Bundlers and linters must not starve the tests that have time-outs.
  runInBackgroundByDefault();

  onInterrupt(signal => {
    interruptedBy = signal;
    waiting.clear();
    // On SIGINT Playwright closes its browsers.
    signalChildren('SIGINT');
    setTimeout(() => signalChildren('SIGKILL'), KILL_AFTER_MS).unref();
  });

  const canStart = ({ needs = [], timeSensitive }) =>
    running.size < slots &&
    needs.every(need => results.has(need)) &&
    !(timeSensitive && [...running.keys()].some(other => steps[other].timeSensitive));

  console.log(`Running ${[...waiting].join(', ')}\n`);
  while (waiting.size || running.size) {
    for (const name of waiting) {
      if (canStart(steps[name])) {
        waiting.delete(name);
        const finish = result => {
          results.set(name, result);
          running.delete(name);
        };
        running.set(name, runStep(name, steps[name], results).then(finish));
      }
    }
    await Promise.race(running.values());
  }

  if (interruptedBy) {
    console.log('\nInterrupted.');
    process.exit(128 + constants.signals[interruptedBy]);
  }
  report(results, start);
}
