import { ensureChromium } from './chromium.mjs';
import { buildWebApp, bundle, exitWith, install, runPackage, runQuietly } from './project.mjs';

await install();
await Promise.all([
  ensureChromium(runQuietly),
  buildWebApp(),
  bundle('web', 'dist/empty', { cwd: 'bench/emptyApp', env: { CI: '1', EXPO_UNSTABLE_LIVE_BINDINGS: 'false' } }),
]).catch(exitWith);
runPackage('tsx/dist/cli.mjs', ['bench/bench.ts', ...process.argv.slice(2)]);
