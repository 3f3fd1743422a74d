import type { SellingRoutes } from './selling';

export type TabName = 'HomeTab' | 'Community' | 'InboxTab' | 'CarouselTab' | 'ProfileTab';

export interface ImagesZoomViewerParams {
  /** Absolute URLs. */
  imageUrls: string[];
  /** The index of the image shown first. */
  activeIndex?: number;
  title?: string;
  hideIndicator?: boolean;
}

export interface UpdateAppParams {
  /** The screen can't be dismissed. */
  force?: boolean;
}

export type ShellRoutes = {
  Blank: undefined;
  ForceUpdateApp: UpdateAppParams | undefined;
  ImagesZoomViewer: ImagesZoomViewerParams;
  MainTabbar: { screen: TabName; params?: SellingRoutes['CarouselTab'] } | undefined;
  Maintaining: { title?: string; message?: string } | undefined;
  WhatNew: undefined;
};
