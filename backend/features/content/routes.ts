import { extname, resolve } from 'node:path';

import { ok } from '../../core/answers';
import type { Routes } from '../../core/backend';
import { sendFile } from '../../core/files';

import type { ContentBlockKey } from './contentBlocks';

const PAGES = resolve(__dirname, 'pages');

interface Asked {
  Querystring: { key?: ContentBlockKey };
}

export const contentRoutes: Routes = (app, backend) => {
  const { db } = backend;
  /** The content as JSON text, with whole links in place of the files' paths. */
  const toText = (content: unknown) =>
    JSON.stringify(content).replace(/"(?=\/(pictures|animations)\/)/g, `"${backend.url}`);

  app.get('/public/profile/getAppConfig', () => ok(JSON.parse(toText(db.appConfig))));

  for (const path of ['/public/remoteConfig/loadConfig', '/private/remoteConfig/loadConfig']) {
    app.get<Asked>(path, ({ query: { key }, person }) => {
      const block = key && Object.hasOwn(db.contentBlocks, key) && db.contentBlocks[key];
      const isDone = db.confirmedBlocks.some(confirmed => confirmed.key === key && confirmed.personId === person?.id);
      return ok(block && !isDone ? toText(block) : undefined);
    });
  }

  app.post<{ Body: { key: string } }>('/private/remoteConfig/confirmUsing', ({ me, body: { key } }) => {
    db.confirmedBlocks.push({ personId: me.id, key });
    return ok();
  });

  // The web site whose pages the app shows.
  app.get<{ Params: { '*': string } }>('/pages/*', ({ params: { '*': path } }, reply) =>
    sendFile(reply, PAGES, extname(path) ? path : `${path}.html`),
  );
};
