import type { AccountRoutes } from './account';
import type { ChatRoutes } from './chat';
import type { CommunityRoutes } from './community';
import type { EngagementRoutes } from './engagement';
import type { HomeRoutes } from './home';
import type { LocaleRoutes } from './locale';
import type { OfferRoutes } from './offers';
import type { OrderRoutes } from './orders';
import type { PostingRoutes } from './posting';
import type { ProductRoutes } from './product';
import type { SearchRoutes } from './search';
import type { SellingRoutes } from './selling';
import type { ShellRoutes } from './shell';
import type { SignInRoutes } from './signIn';

/** Every route's parameters. The backend sends these names in links and payloads, so a route is never renamed. */
export type RouteParams = AccountRoutes &
  ChatRoutes &
  CommunityRoutes &
  EngagementRoutes &
  HomeRoutes &
  LocaleRoutes &
  OfferRoutes &
  OrderRoutes &
  PostingRoutes &
  ProductRoutes &
  SearchRoutes &
  SellingRoutes &
  ShellRoutes &
  SignInRoutes;

export type RouteName = keyof RouteParams;

/** The arguments that open a route. The parameters may be left out only where their type allows `undefined`. */
export type RouteArgs<Name extends RouteName> = [
  name: Name,
  ...(undefined extends RouteParams[Name] ? [params?: RouteParams[Name]] : [params: RouteParams[Name]]),
];

/** An open route; checking its `name` narrows its `params`. */
export type OpenRoute = { [N in RouteName]: { name: N; params?: RouteParams[N] } }[RouteName];

declare global {
  // Types `useNavigation()`.
  // eslint-disable-next-line @typescript-eslint/no-namespace
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RouteParams {}
  }
}
