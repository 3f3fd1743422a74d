/** What an update brings, as its screen shows it. */
export interface WhatNewRecord {
  data: {
    title: string;
    /** `img`: the name of an icon, or a link. */
    arrayContent: {
      img: string;
      imageStyle?: { width?: number; height?: number; tintColor?: string };
      content: string;
    }[];
  };
  /** A larger number is a newer record. */
  keyNumber: number;
}
