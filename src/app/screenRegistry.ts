import type { ComponentType } from 'react';

import { FAQs } from '@/screens/information/FAQs';
import { Terms } from '@/screens/information/Terms';
import { OnBoardingLocationPermission2 } from '@/screens/locale/OnBoardingLocationPermission2/OnBoardingLocationPermission2';
import { ImagesZoomViewer } from '@/screens/shell/ImagesZoomViewer/ImagesZoomViewer';
import { UpdateApp } from '@/screens/shell/UpdateApp/UpdateApp';
import { WhatNew } from '@/screens/shell/WhatNew/WhatNew';

type GetScreen = () => ComponentType<any>;

/**
 * The screens by the names that the backend sends in links and payloads: a renamed screen breaks those that are out
 * there. A screen's code loads when it first opens.
 */
export const ScreenRegistry = {
  FAQs: () => FAQs,
  ImagesZoomViewer: () => ImagesZoomViewer,
  OnBoardingLocationPermission2: () => OnBoardingLocationPermission2,
  Terms: () => Terms,
  UpdateApp: () => UpdateApp,
  WhatNew: () => WhatNew,
} satisfies Record<string, GetScreen>;
