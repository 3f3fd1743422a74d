import { createRequire } from 'node:module';

import { buildWebApp, exitWith, install } from './project.mjs';

await install();
await buildWebApp().catch(exitWith);
const require = createRequire(import.meta.url);
require('tsx/cjs');
require('../backend/index.ts');
