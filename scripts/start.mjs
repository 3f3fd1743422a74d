import { buildBrowserForm, exitWith, install, run } from './project.mjs';

install();
await buildBrowserForm().catch(exitWith);
run(process.execPath, ['--require', 'tsx/cjs', 'backend/index.ts', ...process.argv.slice(2)]);
