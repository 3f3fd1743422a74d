/** An id in route parameters: links and push messages deliver it as text. */
export type RouteId = number | string;
