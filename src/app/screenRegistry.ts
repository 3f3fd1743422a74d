/*
 * Finds a screen component by a name that arrives as data. A value is a getter, so the caller has
 * to call it to obtain the component. The names are a separate set from the route names.
 */
import type { ComponentType } from 'react';

import { EditCateHome } from '@/screens/home/EditCateHome/EditCateHome';
import { FavoriteList } from '@/screens/home/FavoriteList/FavoriteList';
import { FollowCate } from '@/screens/home/FollowCate/FollowCate';
import { InAppPromotion } from '@/screens/home/InAppPromotion/InAppPromotion';
import { PickGroupProduct } from '@/screens/home/PickGroupProduct/PickGroupProduct';
import { ProductsOfUsersFollowed } from '@/screens/home/ProductsOfUsersFollowed/ProductsOfUsersFollowed';
import { FAQs } from '@/screens/information/FAQs';
import { Terms } from '@/screens/information/Terms';
import { OnBoardingLocationPermission2 } from '@/screens/locale/OnBoardingLocationPermission2/OnBoardingLocationPermission2';
import { VerifyLocationScreen } from '@/screens/locale/VerifyLocationScreen/VerifyLocationScreen';
import { ImagesZoomViewer } from '@/screens/shell/ImagesZoomViewer/ImagesZoomViewer';
import { UpdateApp } from '@/screens/shell/UpdateApp/UpdateApp';
import { WhatNew } from '@/screens/shell/WhatNew/WhatNew';

/**
 * The props are `any` because the screens take different ones, and a component with required props
 * wouldn't fit a narrower common type.
 */
type GetScreen = () => ComponentType<any>;

/**
 * The screens by the names that the backend sends in links and payloads: a renamed screen breaks those that are out
 * there. A screen's code loads when it first opens.
 */
export const ScreenRegistry = {
  // `satisfies` checks the getters while keeping the exact keys in the type, so a lookup by an
  // unknown literal name doesn't compile.
  EditCateHome: () => EditCateHome,
  FAQs: () => FAQs,
  FavoriteList: () => FavoriteList,
  FollowCate: () => FollowCate,
  ImagesZoomViewer: () => ImagesZoomViewer,
  InAppPromotion: () => InAppPromotion,
  OnBoardingLocationPermission2: () => OnBoardingLocationPermission2,
  PickGroupProduct: () => PickGroupProduct,
  ProductsOfUsersFollowed: () => ProductsOfUsersFollowed,
  Terms: () => Terms,
  // The same component has the route name `ForceUpdateApp` in the shell routes, so one name can't
  // stand in for the other.
  UpdateApp: () => UpdateApp,
  VerifyLocationScreen: () => VerifyLocationScreen,
  WhatNew: () => WhatNew,
} satisfies Record<string, GetScreen>;
