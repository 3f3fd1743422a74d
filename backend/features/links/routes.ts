import type { Routes } from '../../core/backend';

/** Stands in for the short link service: a link resolves to the same path on this backend. */
export const linkRoutes: Routes = (app, backend) => {
  app.get<{ Querystring: { link: string } }>('/links/resolve', ({ query }) => {
    const { pathname, search } = new URL(query.link);
    return { link: pathname === '/' ? undefined : `${backend.url}${pathname}${search}` };
  });
};
