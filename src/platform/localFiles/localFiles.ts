// A kept file is addressed by name, as "kept:<name>", because no URI lasts: a blob URL ends with its page, and iOS moves
// the app's container on an update.
import { fileStore } from './fileStore';

const SCHEME = 'kept:';
const KEPT_NAME = /"kept:([\w.-]+)"/g;
/** Another browser window may hold a newer file that this window's store doesn't mention. */
const MIN_UNUSED_AGE_MS = 24 * 60 * 60 * 1000;

const keptSinceLaunch = new Set<string>();
const urisByName = new Map<string, string>();

const nameOf = (address: string) => (address.startsWith(SCHEME) ? address.slice(SCHEME.length) : undefined);
const namesIn = (record: unknown) => Array.from(JSON.stringify([record]).matchAll(KEPT_NAME), ([, name]) => name!);

/**
 * Copies a temporary file to where it outlives a restart, and resolves with the address to persist. If it can't be
 * copied, resolves with `uri`, which still serves until the app closes.
 */
export async function keepFile(uri: string): Promise<string> {
  const extension = /\.\w{1,4}$/.exec(uri)?.[0] ?? '';
  const name = `${Date.now()}-${keptSinceLaunch.size}${extension}`;
  keptSinceLaunch.add(name);
  try {
    await fileStore.add(name, uri);
    return SCHEME + name;
  } catch {
    return uri;
  }
}

/** The readable URI of `address`, if it is known without a lookup. */
export function peekReadableUri(address: string): string | undefined {
  const name = nameOf(address);
  return name ? urisByName.get(name) : address;
}

/** A URI for images, players and uploads. Other addresses pass unchanged. Rejects if a kept file is missing. */
export async function getReadableUri(address: string): Promise<string> {
  const name = nameOf(address);
  if (!name) {
    return address;
  }
  const uri = urisByName.get(name) ?? (await fileStore.getUri(name));
  urisByName.set(name, uri);
  return uri;
}

/** A file that can't be deleted is left to a later `releaseUnusedFiles`. */
async function release(names: string[]): Promise<void> {
  names.forEach(name => urisByName.delete(name));
  await Promise.allSettled(names.map(fileStore.remove));
}

const listNames = () => fileStore.listNames().catch((): string[] => []);

/** Deletes every kept file whose address is in `record`: one address, a list, a draft or a message. */
export const releaseFiles = (record: unknown): Promise<void> => release(namesIn(record));

/** Deletes the old files of earlier launches whose address is not in `state`. */
export async function releaseUnusedFiles(state: unknown): Promise<void> {
  const isOld = (name: string) => Date.now() - parseInt(name, 10) > MIN_UNUSED_AGE_MS;
  await releaseUnmentioned(state, name => isOld(name) && !keptSinceLaunch.has(name));
}

/** Deletes all files, or those whose address isn't in `state`. */
export const releaseAllFiles = (state?: unknown): Promise<void> => releaseUnmentioned(state, () => true);

async function releaseUnmentioned(state: unknown, canRelease: (name: string) => boolean): Promise<void> {
  const leftovers = (await listNames()).filter(canRelease);
  const used = leftovers.length ? namesIn(state) : [];
  await release(leftovers.filter(name => !used.includes(name)));
}
