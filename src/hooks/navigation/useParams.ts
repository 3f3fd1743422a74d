import { useRoute } from '@react-navigation/native';

import type { RouteName, RouteParams } from '@/models/routes';

const NO_PARAMS = {};

/** The parameters of the screen that renders this component; an empty object if it was opened without any. */
export function useParams<Name extends RouteName>() {
  return (useRoute().params ?? NO_PARAMS) as NonNullable<RouteParams[Name]>;
}
