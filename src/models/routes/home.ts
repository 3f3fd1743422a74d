/*
 * Types the parameters of the home routes; only `PickGroupProduct` takes an object, whose fields
 * are all optional.
 */
import type { RouteId } from './RouteId';

export type HomeRoutes = {
  EditCateHome: undefined;
  FavoriteList: undefined;
  FollowCate: undefined;
  FollowingFeeds: undefined;
  HomeTab: undefined;
  InAppPromotion: undefined;
  MorvaniFeeds: undefined;
  PickGroupProduct: { id?: RouteId; advertisingName?: string; dynamicLink?: string };
};
