import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const folders = [
  ...(process.env.PATH ?? '').split(delimiter),
  '/Applications/Chromium.app/Contents/MacOS',
  '/Applications/Google Chrome.app/Contents/MacOS',
  'C:\\Program Files\\Google\\Chrome\\Application',
];

/** The machine's own Chromium, or the one that the variable CHROMIUM names. */
export function findChromium() {
  const places = folders.flatMap(folder => [...names, 'Chromium', 'Google Chrome'].map(name => join(folder, name)));
  return [process.env.CHROMIUM, ...places].find(path => {
    try {
      accessSync(path, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}

export function ensureChromium() {
  if (!findChromium() && process.getuid?.() === 0) {
    const apt = (...args) =>
      spawnSync('apt-get', args, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } });
    apt('update', '-qq');
    apt('install', '-qq', '-y', 'chromium');
  }
  if (!findChromium()) {
    console.error('The journeys need Chromium: install it (Debian: "apt install chromium"), or name it in CHROMIUM.');
    process.exit(1);
  }
}
