import type { AppEvent, AppEventPayloads, ChannelEvent } from './AppEvents';
import type { NavigationCommands } from './NavigationServices';

/** The arguments of every event, by name. */
type Events = { [Name in AppEvent]: Name extends keyof AppEventPayloads ? [payload: AppEventPayloads[Name]] : [] } & {
  [Name in ChannelEvent as `${Name}${number}`]: [payload: AppEventPayloads[Name]];
} & NavigationCommands;

export type EventName = keyof Events;
export type EventHandler<Name extends EventName> = (...args: Events[Name]) => void;

const handlers = new Map<string, unknown[]>();

const handlersOf = <Name extends EventName>(name: Name) => (handlers.get(name) ?? []) as EventHandler<Name>[];

function on<Name extends EventName>(name: Name, handler: EventHandler<Name>): void {
  handlers.set(name, [...handlersOf(name), handler]);
}

/** Removes only this handler, since other screens may listen to the same event. */
function off<Name extends EventName>(name: Name, handler: EventHandler<Name>): void {
  const registered = handlersOf(name);
  const index = registered.indexOf(handler);
  handlers.set(
    name,
    registered.filter((_, position) => position !== index),
  );
}

function emit<Name extends EventName>(name: Name, ...args: Events[Name]): void {
  handlersOf(name).forEach(handler => handler(...args));
}

/** An event bus for screens that share no slice. Events are not replayed to later subscribers. */
export const emitter = { on, addListener: on, off, removeListener: off, emit };

/** Emits on the channel that `payload.suffix` names, such as that of one conversation. */
export function wrapEmit(name: ChannelEvent, payload: AppEventPayloads[ChannelEvent] & { suffix?: string }): void {
  const { suffix = '' } = payload;
  if (suffix) {
    delete payload.suffix;
  }
  emit(`${name}${suffix}` as ChannelEvent, payload);
}
