import { hasFirebase } from '../firebase/hasFirebase';

/** The newest text of `key`, at most `maximumAge` ms old, or `fallback` where the service holds none. */
export async function getRemoteText(key: string, fallback = '', maximumAge = 60_000): Promise<string> {
  if (!hasFirebase()) {
    return fallback;
  }
  const { fetchAndActivate, getRemoteConfig, getValue } = await import('@react-native-firebase/remote-config');
  const remoteConfig = getRemoteConfig();
  remoteConfig.settings = { ...remoteConfig.settings, minimumFetchIntervalMillis: maximumAge };
  await fetchAndActivate(remoteConfig);
  const value = getValue(remoteConfig, key);
  return value.getSource() === 'static' ? fallback : value.asString();
}
