import { Platform } from 'react-native';

import { AppSpaces } from '@/theme/sizes';

import { MARGIN_BOTTOM_POST_BUTTON } from './FeedTabContext';

const HEADER_SEARCH_NEWSFEED = 64;
export const POST_BUTTON_CLEARANCE_PX = HEADER_SEARCH_NEWSFEED + MARGIN_BOTTOM_POST_BUTTON + AppSpaces.S16;

/** The end of the feed must clear the post button: with a content inset on iOS, and a margin elsewhere. */
export const BOTTOM_INSET = Platform.OS === 'ios' ? { bottom: POST_BUTTON_CLEARANCE_PX + AppSpaces.S100 } : undefined;
export const BOTTOM_MARGIN = BOTTOM_INSET ? 0 : POST_BUTTON_CLEARANCE_PX;
