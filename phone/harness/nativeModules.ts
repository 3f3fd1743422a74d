import { DeviceEventEmitter, NativeModules } from 'react-native';

type Modules = Record<string, object | null>;

/** What `NativeEventEmitter` and Expo's modules with events expect. */
export const eventSource = { addListener: () => ({ remove() {} }), removeListeners() {} };

/** Sends an event from the native side. */
export const emit = (event: string, payload?: unknown): void => DeviceEventEmitter.emit(event, payload);

/** Fakes modules by the names that `NativeModules` and `TurboModuleRegistry` know. */
export function fakeNativeModules(modules: Modules): void {
  Object.entries(modules).forEach(([name, value]) => Object.defineProperty(NativeModules, name, { value }));
}

const expoModules: Modules = {};

/** Fakes modules by the names that `requireNativeModule` knows. Others keep jest-expo's mock, which does nothing. */
export const fakeExpoModules = (modules: Modules): void => void Object.assign(expoModules, modules);

const core: Record<string, (name: string) => unknown> = require('expo-modules-core');
for (const lookup of ['requireNativeModule', 'requireOptionalNativeModule']) {
  const findMock = core[lookup]!;
  core[lookup] = name => (name in expoModules ? expoModules[name] : findMock(name));
}
