export type PushToken = string;

declare module '../../core/db' {
  interface Db {
    /** The session in which each phone last reported its push token. */
    pushTokens: Map<PushToken, string>;
  }
}
