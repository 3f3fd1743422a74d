import { Refusal } from '../answers';
import type { Routes } from '../backend';
import { animation } from '../data/animations';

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
