// What the other scripts share. It runs before anything is installed, so it uses Node alone.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

/** Runs a command to its end; a failure ends this script too. */
export function run(command, args, { env, ...options } = {}) {
  const { status, error } = spawnSync(command, args, {
    stdio: 'inherit',
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
    ...options,
  });
  if (error) {
    console.error(error.message);
  }
  if (status !== 0) {
    process.exit(status ?? 1);
  }
}

/** Runs the command line of an installed package with this very Node, on every system alike. */
export const runPackage = (script, args, options) =>
  run(process.execPath, [resolve('node_modules', script), ...args], options);

export const expo = 'expo/bin/cli';

function contentHash(paths) {
  const hash = createHash('sha256');
  const add = path => {
    if (statSync(path).isDirectory()) {
      readdirSync(path)
        .sort()
        .forEach(name => add(join(path, name)));
    } else {
      hash.update(path).update(readFileSync(path));
    }
  };
  paths.forEach(add);
  return hash.digest('hex');
}

export function install() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Morvani needs Node 20.19 or newer; this is ${process.version}.`);
    process.exit(1);
  }
  // npm writes its own record last, after all packages.
  const record = 'node_modules/.package-lock.json';
  if (existsSync(record) && statSync(record).mtimeMs >= statSync('package-lock.json').mtimeMs) {
    return;
  }
  console.log('Installing what is missing…');
  const npm = process.env.npm_execpath;
  if (npm) {
    run(process.execPath, [npm, 'ci', '--loglevel=error']);
  } else {
    run('npm', ['ci', '--loglevel=error'], { shell: process.platform === 'win32' });
  }
}

export function buildBrowserForm() {
  const configs = ['app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'];
  const built = 'dist/web/.built';
  const hash = contentHash(['index.ts', 'src', 'public', ...configs]);
  if (existsSync(built) && readFileSync(built, 'utf8') === hash) {
    return;
  }
  console.log('Building the app for the browser…');
  runPackage(expo, ['export', '--platform', 'web', '--output-dir', 'dist/web'], { env: { CI: '1' } });
  writeFileSync(built, hash);
}
