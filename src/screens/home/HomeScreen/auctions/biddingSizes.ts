import { scaleWidth } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

/** What the price, two lines of the name, the leader and the clock need. */
const TEXTS_HEIGHT = 110;

export const PICTURE_WIDTH = Math.round(scaleWidth(100));
export const PICTURE_HEIGHT = Math.max(TEXTS_HEIGHT, Math.round(scaleWidth(125)));

export const BIDDING_ITEM_WIDTH = Math.round(scaleWidth(314));
export const BIDDING_ITEM_HEIGHT = PICTURE_HEIGHT + 2 * AppSpaces.S8;
