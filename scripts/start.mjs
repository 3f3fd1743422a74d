import { buildWebApp, exitWith, install, run } from './project.mjs';

await install();
await buildWebApp().catch(exitWith);
run(process.execPath, ['--require', 'tsx/cjs', 'backend/index.ts', ...process.argv.slice(2)]);
