export type TabName = 'HomeTab' | 'Community' | 'InboxTab' | 'CarouselTab' | 'ProfileTab';

export interface ImagesZoomViewerParams {
  /** Full addresses. */
  imageUrls: string[];
  /** The picture shown first. */
  activeIndex?: number;
  title?: string;
  hideIndicator?: boolean;
}

export interface UpdateAppParams {
  /** There is no way past the screen. */
  force?: boolean;
}

export type ShellRoutes = {
  Blank: undefined;
  ForceUpdateApp: UpdateAppParams | undefined;
  ImagesZoomViewer: ImagesZoomViewerParams;
  MainTabbar: { screen: TabName } | undefined;
  Maintaining: { title?: string; message?: string } | undefined;
  WhatNew: undefined;
};
