import { readFile } from 'node:fs/promises';
import { resolve } from 'node:path';

import type { Routes } from '../backend';

const HTML = 'text/html; charset=utf-8';

/** The pages of the web site that the app shows, by their addresses. */
const pages = {
  faqs: ['faqs.html', HTML],
  terms: ['terms.html', HTML],
  policy: ['policy.html', HTML],
  'pages.css': ['pages.css', 'text/css; charset=utf-8'],
};

export const pageRoutes: Routes = app => {
  for (const [address, [file, type]] of Object.entries(pages)) {
    app.get(`/pages/${address}`, async (_request, reply) =>
      reply.type(type!).send(await readFile(resolve(__dirname, '../pages', file!))),
    );
  }
};
