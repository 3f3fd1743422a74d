import { ensureChromium } from './chromium.mjs';
import { checkFirstScript } from './firstScript.mjs';
import { buildWebApp, bundle, install, runPackageQuietly, runQuietly } from './project.mjs';
import { runSteps } from './steps.mjs';
import { jest, playwright } from './testRunners.mjs';

const tsc = ['--noEmit', '--incremental', '--tsBuildInfoFile', '.cache/tsc.json'];
const cache = name => ['--cache', '--cache-strategy', 'content', '--cache-location', `.cache/${name}.json`];
const phone = (...projects) => jest('--config', 'phone/jest.config.js', '--selectProjects', ...projects);

// Steps start in this order, so the journeys' dependencies come early. See `runSteps` for the fields.
const steps = {
  unit: { timeSensitive: true, run: () => jest() },
  web: { run: () => buildWebApp({ isQuiet: true }) },
  firstScript: { needs: ['web'], run: async () => checkFirstScript() },
  chromium: { run: () => ensureChromium(runQuietly) },
  journeys: { needs: ['web', 'chromium'], timeSensitive: true, run: () => playwright() },
  walks: { timeSensitive: true, run: () => phone('android', 'ios') },
  prebuild: { run: () => phone('prebuild') },
  types: { run: () => runPackageQuietly('typescript/bin/tsc', tsc) },
  lint: { run: () => runPackageQuietly('eslint/bin/eslint.js', ['--max-warnings=0', ...cache('eslint'), '.']) },
  format: { run: () => runPackageQuietly('prettier/bin/prettier.cjs', ['--check', ...cache('prettier'), '.']) },
  unused: { run: () => runPackageQuietly('knip/bin/knip.js', ['--cache', '--cache-location', '.cache/knip']) },
  android: { run: () => bundle('android', 'dist/android') },
  ios: { run: () => bundle('ios', 'dist/ios') },
};

await install();
await runSteps(steps, process.argv.slice(2));
