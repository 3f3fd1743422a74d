import { buildBrowserForm, install, run } from './project.mjs';

install();
buildBrowserForm();
run(process.execPath, ['--require', 'tsx/cjs', 'backend/index.ts']);
