import { hasFirebase } from '../firebase/hasFirebase';

/** Returns the value of `key`, cached for at most `maximumAge` ms, or `fallback` if it isn't set. */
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
