// Helpers shared by the scripts. They run before `npm install`, so they use only Node built-ins.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { constants, setPriority } from 'node:os';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

import { showProgress } from './progress.mjs';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const environment = env => ({ ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env });

const NPM_CHECK_MS = 500;

/** A signal to npm may end there, or in the shell that npm starts between itself and this process. */
function watchNpm() {
  const shell = process.ppid;
  const parentOfShell = () =>
    process.platform === 'linux' &&
    /^Name:\tsh\n[^]*^PPid:\t(\d+)/m.exec(readFileSync(`/proc/${shell}/status`, 'utf8'))?.[1];
  const npm = parentOfShell();
  return setInterval(() => {
    if (process.ppid !== shell || parentOfShell() !== npm) {
      process.kill(process.pid, 'SIGTERM');
    }
  }, NPM_CHECK_MS).unref();
}

const npmCheck = process.env.npm_lifecycle_event && watchNpm();

/** Sets what a signal does that ends a process. By default this one exits at once. */
export const onInterrupt = handler =>
  ['SIGINT', 'SIGTERM', 'SIGHUP'].forEach(signal =>
    process.removeAllListeners(signal).on(signal, () => {
      clearInterval(npmCheck);
      handler(signal);
    }),
  );

onInterrupt(signal => process.exit(128 + constants.signals[signal]));

/**
 * Runs an installed package's CLI in this terminal. It and this process end together. Only one command may read the keys,
 * or Ctrl+C reaches whichever reads first.
 */
export function runPackage(script, args, env, { readsKeys } = {}) {
  const child = spawn(process.execPath, [resolve('node_modules', script), ...args], {
    stdio: [readsKeys ? 'inherit' : 'ignore', 'inherit', 'inherit'],
    env: environment(env),
  });
  child.on('exit', status => process.exit(status ?? 1));
  process.on('exit', () => child.kill());
}

const children = new Set();

let isBackgroundByDefault = false;

/** From now on quiet commands run at low priority unless they set `foreground`. */
export function runInBackgroundByDefault() {
  isBackgroundByDefault = true;
}

/** Runs a command without printing anything; on failure it rejects with the command's whole output. */
export function runQuietly(command, args, { env, foreground, ...options } = {}) {
  const child = spawn(command, args, { stdio: ['ignore', 'pipe', 'pipe'], env: environment(env), ...options });
  children.add(child);
  if (isBackgroundByDefault && !foreground && child.pid) {
    try {
      setPriority(child.pid, constants.priority.PRIORITY_BELOW_NORMAL);
    } catch {
      // Some sandboxes forbid it.
    }
  }
  let output = '';
  [child.stdout, child.stderr].forEach(stream => stream.setEncoding('utf8').on('data', text => (output += text)));
  return new Promise((onSuccess, onFailure) => {
    child.on('error', onFailure).on('close', (status, signal) => {
      children.delete(child);
      return status === 0
        ? onSuccess(output)
        : onFailure(new Error(`${output.trim()}\n\nExited with ${signal ?? status}`));
    });
  });
}

export const runPackageQuietly = (script, args, options) =>
  runQuietly(process.execPath, [resolve('node_modules', script), ...args], options);

/** Sends a signal to every quiet command that is still running. */
export const signalChildren = signal => children.forEach(child => child.kill(signal));

// At a gentler signal, npm would go on with its installation.
process.on('exit', () => signalChildren('SIGKILL'));

export function exitWith(error) {
  console.error(error.message);
  process.exit(1);
}

export const expo = 'expo/bin/cli';

export const bundle = (platform, folder, options) =>
  runPackageQuietly(expo, ['export', '--platform', platform, '--output-dir', resolve(folder)], {
    env: { CI: '1' },
    ...options,
  });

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

/** The share of the packages that are in place, leaving out those for one system only. */
function installedShare(packages) {
  const folders = Object.keys(packages).filter(folder => !packages[folder].os && !packages[folder].cpu);
  return folders.filter(folder => existsSync(join(folder, 'package.json'))).length / folders.length;
}

export async function install() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    exitWith(new Error(`Morvani needs Node 20.19 or newer; this is ${process.version}.`));
  }
  // npm writes this file last, so it marks a complete install.
  const installMarker = 'node_modules/.package-lock.json';
  if (existsSync(installMarker) && statSync(installMarker).mtimeMs >= statSync('package-lock.json').mtimeMs) {
    return;
  }
  const npm = process.env.npm_execpath;
  const ci = ['ci', '--loglevel=error'];
  const installing = npm
    ? runQuietly(process.execPath, [npm, ...ci])
    : runQuietly('npm', ci, { shell: process.platform === 'win32' });
  const { packages } = JSON.parse(readFileSync('package-lock.json', 'utf8'));
  const share = () => {
    const percent = Math.floor(100 * installedShare(packages));
    // npm downloads for a minute before it writes the first package.
    return percent ? `${percent}%, ` : '';
  };
  await showProgress('Installing what is missing', installing, share).catch(exitWith);
}

/** Builds the browser app into dist/web, unless its sources are unchanged. */
export async function buildWebApp({ isQuiet = false } = {}) {
  const configs = ['app.config.ts', 'babel.config.js', 'bundler', 'metro.config.js', 'package-lock.json'];
  const built = 'dist/web/.built';
  const hash = contentHash(['index.ts', 'src', 'public', ...configs]);
  if (existsSync(built) && readFileSync(built, 'utf8') === hash) {
    return;
  }
  // An interrupted build leaves half of its files.
  rmSync(built, { force: true });
  const building = bundle('web', 'dist/web');
  await (isQuiet
    ? building
    : showProgress('Building the app for the browser (a minute or two the first time)', building));
  writeFileSync(built, hash);
}
