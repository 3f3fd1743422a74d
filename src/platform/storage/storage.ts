import AsyncStorage from '@react-native-async-storage/async-storage';

import { encryptedStorage } from './encryptedStorage';
import type { KeyValueStorage } from './types';

export const deviceStorage: KeyValueStorage = AsyncStorage;

/** For session tokens and the like. */
export const secureStorage: KeyValueStorage = encryptedStorage;
