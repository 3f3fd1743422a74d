/**
 * Wraps a service that creates a record, because the backend can't recognise a repeated request. The form keeps what got
 * no answer, also over a restart. `resume` looks for the record of an earlier attempt and gives it the latest content.
 */
export const createOnce =
  <Request, Response>(
    create: (request: Request) => Promise<Response>,
    resume: (request: Request) => Promise<Response | undefined>,
  ) =>
  async (request: Request): Promise<Response> =>
    (await resume(request)) ?? create(request);
