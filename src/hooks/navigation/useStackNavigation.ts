import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { RouteParams } from '@/models/routes';

/** `useNavigation` with the stack's actions: `push`, `replace`, `popToTop`. */
export const useStackNavigation = () => useNavigation<NativeStackNavigationProp<RouteParams>>();
