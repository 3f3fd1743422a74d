import { Dimensions } from 'react-native';

// The screen that the designs were drawn for.
const DESIGN_WIDTH_PX = 414;
const DESIGN_HEIGHT_PX = 736;

const { width, height } = Dimensions.get('window');

/** The window's size at launch; it isn't updated on resize. */
export const Dimens = { width, height } as const;

export const isNarrow = width < 360;
/** Balances two lines of text; a narrow screen breaks them where they wrap. */
export const lineBreak = isNarrow ? ' ' : '\n';

/** A price of billions takes smaller type on a narrow screen, where it would be cut or broken. */
export const priceFontSize = (price: string, size: number, smallSize: number) =>
  isNarrow && price.length > 12 ? smallSize : size;

export const scaleWidth = (size?: number | null) => (size || 0) * (width / DESIGN_WIDTH_PX);
export const scaleHeight = (size?: number | null) => (size || 0) * (height / DESIGN_HEIGHT_PX);

export const S_WIDTH_8 = Math.floor(scaleWidth(8));
export const S_WIDTH_16 = Math.floor(scaleWidth(16));
export const S_WIDTH_24 = Math.floor(scaleWidth(24));
export const S_WIDTH_32 = Math.floor(scaleWidth(32));
export const S_WIDTH_40 = Math.floor(scaleWidth(40));
export const S_WIDTH_56 = Math.floor(scaleWidth(56));
export const S_WIDTH_64 = Math.floor(scaleWidth(64));
export const S_WIDTH_72 = Math.floor(scaleWidth(72));

export const S_HEIGHT_8 = Math.floor(scaleHeight(8));
export const S_HEIGHT_16 = Math.floor(scaleHeight(16));
export const S_HEIGHT_24 = Math.floor(scaleHeight(24));
export const S_HEIGHT_32 = Math.floor(scaleHeight(32));
export const S_HEIGHT_40 = Math.floor(scaleHeight(40));
export const S_HEIGHT_56 = Math.floor(scaleHeight(56));
export const S_HEIGHT_64 = Math.floor(scaleHeight(64));
export const S_HEIGHT_72 = Math.floor(scaleHeight(72));
