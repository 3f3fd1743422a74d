import type { AppEvent } from './AppEvents';

type Handler = (...args: any[]) => void;

const handlers = new Map<string, Handler[]>();

function on(name: string, handler: Handler): void {
  handlers.set(name, [...(handlers.get(name) ?? []), handler]);
}

/** Removes this handler alone: other screens may be listening to the same event. */
function off(name: string, handler: Handler): void {
  const registered = handlers.get(name) ?? [];
  const index = registered.indexOf(handler);
  handlers.set(
    name,
    registered.filter((_, place) => place !== index),
  );
}

/** Signals between screens that share no slice. Nothing is kept for listeners that come later. */
export const emitter = {
  on,
  addListener: on,
  off,
  removeListener: off,
  emit(name: string, ...args: unknown[]): void {
    handlers.get(name)?.forEach(handler => handler(...args));
  },
};

/** Emits on the channel that `payload.suffix` names, such as that of one conversation. */
export function wrapEmit(name: AppEvent, payload?: { suffix?: string } & Record<string, unknown>): void {
  const suffix = payload?.suffix;
  if (payload && suffix) {
    delete payload.suffix;
  }
  emitter.emit(suffix ? name + suffix : name, payload);
}
