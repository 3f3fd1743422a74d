import { ensureChromium } from './chromium.mjs';
import { buildBrowserForm, expo, install, runPackage } from './project.mjs';

const bundle = platform => {
  runPackage(expo, ['export', '--platform', platform, '--output-dir', `dist/${platform}`], { env: { CI: '1' } });
};

const steps = {
  Types: () => runPackage('typescript/bin/tsc', ['--noEmit']),
  Format: () => runPackage('prettier/bin/prettier.cjs', ['--check', '.']),
  Lint: () => runPackage('eslint/bin/eslint.js', ['--max-warnings=0', '.']),
  'Unit tests': () => runPackage('jest/bin/jest.js', []),
  'Browser form': buildBrowserForm,
  'Android bundle': () => bundle('android'),
  'iOS bundle': () => bundle('ios'),
  Journeys: () => {
    ensureChromium();
    runPackage('@playwright/test/cli.js', ['test']);
  },
};

install();
for (const [name, step] of Object.entries(steps)) {
  console.log(`\n── ${name}`);
  step();
}
