/*
 * Serves the app configuration and content blocks, records which blocks a user has confirmed, and
 * hosts the embedded pages with their font. Confirming a block affects later lookups by the same
 * person, since both handlers share db.confirmedBlocks. Paths become absolute only on the way out,
 * so the stored content doesn't depend on the backend's address.
 */
import { dirname, extname, resolve } from 'node:path';

import { getAppConfigApi } from '@/services/appConfig/appConfigApis';
import {
  confirmUseAppRemoteConfigApi,
  getAppRemoteConfigApi,
  getAppRemoteConfigPublishApi,
} from '@/services/remoteConfig/remoteConfigApis';

import type { Routes } from '../../core/backend';
import { sendFile } from '../../core/files';
import { ok } from '../../core/responses';
import { route } from '../../core/route';

import type { ContentBlockKey } from './contentBlocks';

const PAGES_FOLDER = resolve(__dirname, 'pages');
const FONTS_FOLDER = dirname(require.resolve('@expo-google-fonts/montserrat/package.json'));

export const contentRoutes: Routes = (app, backend) => {
  const { db } = backend;
  /** Serialises the content, expanding file paths to absolute URLs. */
  const serialize = (content: unknown) =>
    JSON.stringify(content).replace(/"(?=\/(pictures|animations)\/)/g, `"${backend.url}`);

  route(app, getAppConfigApi, () => ok(JSON.parse(serialize(db.appConfig))));

  for (const api of [getAppRemoteConfigPublishApi, getAppRemoteConfigApi]) {
    route(app, api, ({ query: { key }, person }) => {
      // The own-property check keeps a key such as toString from finding an inherited member.
      const block = key && Object.hasOwn(db.contentBlocks, key) && db.contentBlocks[key as ContentBlockKey];
      // Without a signed-in person the id is undefined and equals no stored personId, so visitors
      // get the block each time.
      const isConfirmed = db.confirmedBlocks.some(
        confirmed => confirmed.key === key && confirmed.personId === person?.id,
      );
      // The block goes out as a JSON string, whereas the configuration above is parsed back into
      // an object.
      return ok(block && !isConfirmed ? serialize(block) : undefined);
    });
  }

  route(app, confirmUseAppRemoteConfigApi, ({ me, body: { key } }) => {
    db.confirmedBlocks.push({ personId: me.id, key });
    return ok();
  });

  // Stands in for the website whose pages the app embeds.
  app.get<{ Params: { '*': string } }>('/pages/*', ({ params: { '*': path } }, reply) =>
    sendFile(reply, PAGES_FOLDER, extname(path) ? path : `${path}.html`),
  );
  // In the browser build the pages are sandboxed, so their origin differs from that of the font.
  app.get<{ Params: { '*': string } }>('/pages/fonts/*', ({ params: { '*': path } }, reply) =>
    sendFile(reply.header('Access-Control-Allow-Origin', '*'), FONTS_FOLDER, path),
  );
};
