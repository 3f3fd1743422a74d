export interface PhotoSize {
  width: number;
  height: number;
}

export interface PhotoFile extends PhotoSize {
  uri: string;
}

/** A crop rectangle in the photo's pixels. */
export interface CropRect extends PhotoSize {
  originX: number;
  originY: number;
}

/** The photo is cropped first, then scaled to `size`. */
export interface JpegChanges {
  crop?: CropRect;
  size?: PhotoSize;
}
