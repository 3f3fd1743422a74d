import { extname, resolve } from 'node:path';

import type { Routes } from '../core/backend';
import { sendFile } from '../core/files';

const DESK = resolve(__dirname, 'page');

export const fileRoutes: Routes = (app, { builtApp }) => {
  app.get('/', (_request, reply) => sendFile(reply, DESK, 'index.html'));
  app.get<{ Params: { '*': string } }>('/desk/*', ({ params }, reply) => sendFile(reply, DESK, params['*']));

  // A path without an ending is one of the app's own places.
  app.get<{ Params: { '*': string } }>('/phone/*', ({ params: { '*': path } }, reply) =>
    sendFile(reply, builtApp, extname(path) ? path : 'index.html'),
  );
  app.get('/phone', (_request, reply) => sendFile(reply, builtApp, 'index.html'));
};
