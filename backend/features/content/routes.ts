import { extname, resolve } from 'node:path';

import { getAppConfigApi } from '@/services/appConfig/appConfigApis';
import {
  confirmUseAppRemoteConfigApi,
  getAppRemoteConfigApi,
  getAppRemoteConfigPublishApi,
} from '@/services/remoteConfig/remoteConfigApis';

import { ok } from '../../core/answers';
import type { Routes } from '../../core/backend';
import { sendFile } from '../../core/files';
import { route } from '../../core/route';

import type { ContentBlockKey } from './contentBlocks';

const PAGES = resolve(__dirname, 'pages');

export const contentRoutes: Routes = (app, backend) => {
  const { db } = backend;
  /** The content as JSON text, with whole links in place of the files' paths. */
  const toText = (content: unknown) =>
    JSON.stringify(content).replace(/"(?=\/(pictures|animations)\/)/g, `"${backend.url}`);

  route(app, getAppConfigApi, () => ok(JSON.parse(toText(db.appConfig))));

  for (const api of [getAppRemoteConfigPublishApi, getAppRemoteConfigApi]) {
    route(app, api, ({ query: { key }, person }) => {
      const block = key && Object.hasOwn(db.contentBlocks, key) && db.contentBlocks[key as ContentBlockKey];
      const isDone = db.confirmedBlocks.some(confirmed => confirmed.key === key && confirmed.personId === person?.id);
      return ok(block && !isDone ? toText(block) : undefined);
    });
  }

  route(app, confirmUseAppRemoteConfigApi, ({ me, body: { key } }) => {
    db.confirmedBlocks.push({ personId: me.id, key });
    return ok();
  });

  // The web site whose pages the app shows.
  app.get<{ Params: { '*': string } }>('/pages/*', ({ params: { '*': path } }, reply) =>
    sendFile(reply, PAGES, extname(path) ? path : `${path}.html`),
  );
};
