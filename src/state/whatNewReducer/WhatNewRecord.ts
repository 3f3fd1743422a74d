/** The content of the "What's new" screen. */
export interface WhatNewRecord {
  data: {
    title: string;
    /** `img` is an icon name or a URL. */
    arrayContent: {
      img: string;
      imageStyle?: { width?: number; height?: number; tintColor?: string };
      content: string;
    }[];
  };
  /** A larger number is a newer record. */
  keyNumber: number;
}
