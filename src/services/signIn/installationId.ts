import { randomUUID } from 'expo-crypto';

import { secureStorage } from '@/platform/storage/storage';

const KEY = 'installationId';

let cachedId: Promise<string> | undefined;

/** This id gives access to the device's guest account, even after sign-out, so it must stay secret. */
export function getInstallationId(): Promise<string> {
  cachedId ??= loadOrCreate().catch(error => {
    cachedId = undefined;
    throw error;
  });
  return cachedId;
}

async function loadOrCreate(): Promise<string> {
  const storedId = await secureStorage.getItem(KEY);
  if (storedId) {
    return storedId;
  }
  const newId = randomUUID();
  await secureStorage.setItem(KEY, newId);
  return newId;
}
