// Like `npm start`, but the bundler serves the app, so saved changes show immediately.
import { spawn } from 'node:child_process';

import { expo, install, runPackage } from './project.mjs';

const BUNDLER_PORT = 8081;

install();
const backend = spawn(process.execPath, ['node_modules/tsx/dist/cli.mjs', 'watch', 'backend/index.ts'], {
  stdio: 'inherit',
  env: { ...process.env, BUNDLER_PORT },
});
process.on('exit', () => backend.kill());
runPackage(expo, ['start', '--port', String(BUNDLER_PORT)], {
  env: { EXPO_PUBLIC_BACKEND: `http://127.0.0.1:${process.env.PORT || 4000}` },
});
