import { ensureChromium } from './chromium.mjs';
import { buildBrowserForm, expo, install, runPackage } from './project.mjs';

install();
ensureChromium();
buildBrowserForm();
runPackage(expo, ['export', '--platform', 'web', '--output-dir', '../../dist/empty'], {
  cwd: 'bench/emptyApp',
  env: { CI: '1' },
  stdio: 'ignore',
});
runPackage('tsx/dist/cli.mjs', ['bench/bench.ts']);
