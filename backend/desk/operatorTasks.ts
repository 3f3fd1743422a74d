import type { FastifyInstance } from 'fastify';

import { ok, Refusal } from '../core/responses';

interface OperatorTask {
  id: number;
  about?: string;
  text?: string;
  /** What the operator can do now, by the button's label. */
  actions: Record<string, () => void>;
}

/** Serves a list of the desk page, whose buttons stand for what neither the app nor its user can do. */
export function operatorTasks(app: FastifyInstance, path: string, tasksOf: () => OperatorTask[]): void {
  app.get(path, () =>
    tasksOf()
      .map(({ actions, ...task }) => ({ ...task, actions: Object.keys(actions) }))
      .filter(({ actions }) => actions.length),
  );

  app.post<{ Params: { id: string }; Body?: { action?: string } }>(`${path}/:id`, ({ params, body }) => {
    const task = tasksOf().find(({ id }) => id === Number(params.id));
    const [, run] = Object.entries(task?.actions ?? {}).find(([label]) => label === body?.action) ?? [];
    if (!run) {
      throw new Refusal(409, 'The task has moved on.');
    }
    run();
    return ok();
  });
}
