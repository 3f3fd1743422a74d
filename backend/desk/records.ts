export interface RemoteConfig {
  minimumVersion: string;
  maintenance: { maintaining: boolean; title: string; message: string };
}

declare module '../core/db' {
  interface Db {
    remoteConfig: RemoteConfig;
    /** The app's latest version in the store. */
    storeVersion: string;
  }
}
