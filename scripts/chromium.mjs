import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const folders = [
  ...(process.env.PATH ?? '').split(delimiter),
  '/Applications/Chromium.app/Contents/MacOS',
  '/Applications/Google Chrome.app/Contents/MacOS',
  'C:\\Program Files\\Google\\Chrome\\Application',
];

// Every new window would load two hidden pages for its address bar: a fifth of a journey's CPU time.
const addressBar = ['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup'];
// Only the last --disable-features counts, so this repeats those of Playwright's that matter here.
const playwrightDefaults = [
  'AimEnabled',
  'DestroyProfileOnBrowserClose',
  'HttpsFirstBalancedModeAutoEnable',
  'HttpsUpgrades',
  'LensOverlay',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
  'ThirdPartyStoragePartitioning',
];
export const disableFeaturesFlag = `--disable-features=${[...addressBar, ...playwrightDefaults].join()}`;

/** Finds the executable in the CHROMIUM variable, or else an installed Chromium. */
export function findChromium() {
  const candidates = folders.flatMap(folder => [...names, 'Chromium', 'Google Chrome'].map(name => join(folder, name)));
  return [process.env.CHROMIUM, ...candidates].find(path => {
    try {
      accessSync(path, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

/** `run` is passed in because Playwright's config imports this file and must not load the other scripts. */
export async function ensureChromium(run) {
  if (!findChromium() && process.getuid?.() === 0) {
    const apt = (...args) => run('apt-get', ['-qq', ...args], { env: { DEBIAN_FRONTEND: 'noninteractive' } });
    // A partly failed update may still leave Chromium installable.
    await apt('update').catch(() => {});
    // Text outside the app's own font needs a system font with Vietnamese letters.
    await apt('install', '-y', '--no-install-recommends', 'chromium', 'fonts-dejavu-core');
  }
  if (!findChromium()) {
    throw new Error('Chromium is missing: install it (Debian: "apt install chromium"), or name it in CHROMIUM.');
  }
}
