import { Dimens } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

/** Two tiles with equal gaps beside and between them fill the window. */
export const FEED_ITEM_SPACING = AppSpaces.S16;
export const MARGIN_FEED_ITEM = FEED_ITEM_SPACING / 2;
export const FEED_WIDTH = (Dimens.width - 3 * FEED_ITEM_SPACING) / 2;
export const FEED_HEIGHT = 1.2 * FEED_WIDTH;
