import { Platform } from 'react-native';

import { AppSpaces } from '@/theme/sizes';

import { MARGIN_BOTTOM_POST_BUTTON } from '../FeedTabContext';

const HEADER_SEARCH_NEWSFEED = 64;
export const ABOVE_POST_BUTTON = HEADER_SEARCH_NEWSFEED + MARGIN_BOTTOM_POST_BUTTON + AppSpaces.S16;

/** The feed's end has to clear the post button: on iOS by an inset of the list, elsewhere by a margin of its own. */
export const BOTTOM_INSET = Platform.OS === 'ios' ? { bottom: ABOVE_POST_BUTTON + AppSpaces.S100 } : undefined;
export const BOTTOM_MARGIN = BOTTOM_INSET ? 0 : ABOVE_POST_BUTTON;
