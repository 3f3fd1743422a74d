/**
 * Pairs a recording's bytes with the MIME type they're served under.
 */
export interface Sound {
  type: string;
  bytes: Buffer;
}

declare module '../../core/db' {
  interface Db {
    /** Recordings by name. */
    sounds: Map<string, Sound>;
  }
}
