import { extname, resolve } from 'node:path';

import type { Routes } from '../core/backend';
import { sendFile } from '../core/files';
import { LOOPBACK } from '../core/lan';

const DESK_FOLDER = resolve(__dirname, 'page');

const { BUNDLER_PORT } = process.env;
/** Under `npm run dev` the bundler serves the app, on a port of its own. */
export const appAddress = BUNDLER_PORT ? `http://${LOOPBACK}:${BUNDLER_PORT}/` : '/phone/';

export const fileRoutes: Routes = (app, { builtApp }) => {
  app.get<{ Querystring: { kit?: string } }>('/', ({ query: { kit } }, reply) =>
    kit === undefined
      ? sendFile(reply, DESK_FOLDER, 'index.html')
      : reply.redirect(`${appAddress}?${new URLSearchParams({ kit })}`),
  );
  app.get<{ Params: { '*': string } }>('/desk/*', ({ params }, reply) => sendFile(reply, DESK_FOLDER, params['*']));

  // A path without a file extension is a client-side route.
  app.get<{ Params: { '*': string } }>('/phone/*', ({ params: { '*': path } }, reply) =>
    sendFile(reply, builtApp, extname(path) ? path : 'index.html'),
  );
  app.get('/phone', (_request, reply) => sendFile(reply, builtApp, 'index.html'));
};
