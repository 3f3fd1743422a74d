import { Alert, type AlertButton, AppState, type AppStateStatus, BackHandler } from 'react-native';

import * as toastModule from '@/utils/showToastEx';

import { perform } from './time';

const appStateListeners = new Set<(state: AppStateStatus) => void>();
const backHandlers = new Set<() => boolean | null | undefined>();
let shownAlerts: { title: string; message?: string; buttons: AlertButton[] }[];
let shownToasts: (string | undefined)[];

function subscribe<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}

// Plain functions instead of spies: a test's `jest.resetAllMocks()` must not switch the phone off.
AppState.addEventListener = (_, listener) => subscribe(appStateListeners, listener);
BackHandler.addEventListener = (_, handler) => subscribe(backHandlers, handler);
Alert.alert = (title, message, buttons = []) => void shownAlerts.push({ title, message, buttons });

const { addToastHost, showToastEx } = toastModule;
const recordToast: typeof showToastEx = (...args) => {
  shownToasts.push(args[0]);
  showToastEx(...args);
};
Object.assign(toastModule, { showToastEx: recordToast });

beforeEach(() => {
  AppState.currentState = 'active';
  shownAlerts = [];
  shownToasts = [];
  // Removing the last host drops the toast that the previous test left.
  addToastHost(() => undefined)?.();
});

/** Takes the app through these states: `setAppState('background', 'active')` leaves it and comes back. */
export async function setAppState(...states: AppStateStatus[]): Promise<void> {
  for (const state of states) {
    AppState.currentState = state;
    await perform(() => [...appStateListeners].forEach(listener => listener(state)));
  }
}

/** Presses Android's back button. Resolves with whether the app handled it. */
export async function pressBackButton(): Promise<boolean> {
  let isHandled = false;
  await perform(() => (isHandled = [...backHandlers].reverse().some(handler => handler())));
  return isHandled;
}

/** Title and message of every system alert so far. */
export const alerts = () => shownAlerts.map(({ title, message }) => [title, message]);

export const lastAlert = () => alerts().at(-1);

/** The button texts of the last alert. */
export const alertButtons = () => shownAlerts.at(-1)?.buttons.map(({ text }) => text);

export function pressAlertButton(text: string): Promise<void> {
  const button = shownAlerts.at(-1)?.buttons.find(candidate => candidate.text === text);
  if (!button) {
    throw new Error(`The last alert has no button "${text}": ${JSON.stringify(shownAlerts.at(-1))}`);
  }
  return perform(() => button.onPress?.());
}

/** The text of every toast so far. */
export const toasts = () => [...shownToasts];
