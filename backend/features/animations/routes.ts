import type { Routes } from '../../core/backend';
import { Refusal } from '../../core/responses';

import { animation } from './samples';

/** Stands in for the separate host that serves the intro slides' animations. */
export const animationRoutes: Routes = app => {
  app.get<{ Params: { name: string } }>('/animations/:name', async ({ params }, reply) => {
    const document = await animation(params.name);
    if (!document) {
      throw new Refusal(404, 'Không tìm thấy nội dung này');
    }
    return reply.header('Cache-Control', 'public, max-age=3600').send(document);
  });
};
