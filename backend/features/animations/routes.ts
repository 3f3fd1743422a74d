import { Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';

import { animation } from './samples';

/** The files of the first slides, which lie on a host of their own outside this backend. */
export const animationRoutes: Routes = app => {
  app.get<{ Params: { name: string } }>('/animations/:name', async ({ params }, reply) => {
    const document = await animation(params.name);
    if (!document) {
      throw new Refusal(404, 'Không tìm thấy nội dung này');
    }
    return reply.header('Cache-Control', 'public, max-age=3600').send(document);
  });
};
