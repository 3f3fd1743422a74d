import { randomUUID } from 'node:crypto';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { maxParallelJobs } from './machine.mjs';
import { runPackageQuietly } from './project.mjs';

/** Runs tests that write a JSON report. Their counts are in the result, or on the error, as `tests`. */
async function withReport(start, count) {
  const file = join(tmpdir(), `morvani-${randomUUID()}.json`);
  const error = await start(file).then(
    () => undefined,
    failure => failure,
  );
  const tests = existsSync(file) ? count(JSON.parse(readFileSync(file, 'utf8'))) : undefined;
  rmSync(file, { force: true });
  if (error) {
    throw Object.assign(error, { tests });
  }
  return { tests };
}

/** Matches a passing test file's output, including its logs. */
const PASSED_FILE = /^PASS .*\n(?:(?: .*)?\n)*/gm;

export function jest(...args) {
  const workers = `--maxWorkers=${maxParallelJobs({ cores: 1.25, gigabytes: 1.5 })}`;
  return withReport(
    file =>
      runPackageQuietly('jest/bin/jest.js', [workers, '--json', `--outputFile=${file}`, ...args], { foreground: true }),
    report => ({ passed: report.numPassedTests, failed: report.numFailedTests + report.numRuntimeErrorTestSuites }),
  ).catch(error => {
    error.message = error.message.replace(PASSED_FILE, '');
    throw error;
  });
}

export function playwright(...args) {
  const workers = `--workers=${maxParallelJobs({ cores: 2, gigabytes: 2 })}`;
  return withReport(
    file =>
      runPackageQuietly('@playwright/test/cli.js', ['test', workers, '--reporter=dot,json', ...args], {
        foreground: true,
        env: { PLAYWRIGHT_JSON_OUTPUT_FILE: file },
      }),
    ({ stats }) => ({ passed: stats.expected + stats.flaky, failed: stats.unexpected }),
  );
}
