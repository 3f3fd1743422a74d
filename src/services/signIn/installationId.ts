import { randomUUID } from 'expo-crypto';

import { secureStorage } from '@/platform/storage/storage';

const KEY = 'installationId';

let found: Promise<string> | undefined;

/** Opens this phone's guest account, also after a sign-out: nobody else may know it. */
export function getInstallationId(): Promise<string> {
  found ??= findOrMake().catch(error => {
    found = undefined;
    throw error;
  });
  return found;
}

async function findOrMake(): Promise<string> {
  const kept = await secureStorage.getItem(KEY);
  if (kept) {
    return kept;
  }
  const made = randomUUID();
  await secureStorage.setItem(KEY, made);
  return made;
}
