import { extname, resolve } from 'node:path';

import type { Routes } from '../core/backend';
import { sendFile } from '../core/files';

const DESK_FOLDER = resolve(__dirname, 'page');

export const fileRoutes: Routes = (app, { builtApp }) => {
  app.get('/', (_request, reply) => sendFile(reply, DESK_FOLDER, 'index.html'));
  app.get<{ Params: { '*': string } }>('/desk/*', ({ params }, reply) => sendFile(reply, DESK_FOLDER, params['*']));

  // A path without a file extension is a client-side route.
  app.get<{ Params: { '*': string } }>('/phone/*', ({ params: { '*': path } }, reply) =>
    sendFile(reply, builtApp, extname(path) ? path : 'index.html'),
  );
  app.get('/phone', (_request, reply) => sendFile(reply, builtApp, 'index.html'));
};
