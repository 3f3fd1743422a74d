/** Storage that outlives a restart. */
export interface FileStore {
  /** Stores a copy of the file at `uri`. */
  add(name: string, uri: string): Promise<void>;
  /** Resolves with a URI that is valid until the app closes. Rejects if the file is missing. */
  getUri(name: string): Promise<string>;
  remove(name: string): Promise<void>;
  listNames(): Promise<string[]>;
}
