import { scaleWidth } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

/** Room for the price, two lines of the name, the leading bidder and the countdown. */
const TEXTS_HEIGHT_PX = 110;

export const IMAGE_WIDTH_PX = Math.round(scaleWidth(100));
export const IMAGE_HEIGHT_PX = Math.max(TEXTS_HEIGHT_PX, Math.round(scaleWidth(125)));

export const BIDDING_ITEM_WIDTH = Math.round(scaleWidth(314));
export const BIDDING_ITEM_HEIGHT = IMAGE_HEIGHT_PX + 2 * AppSpaces.S8;
