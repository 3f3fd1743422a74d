import { createAction } from '@reduxjs/toolkit';

export type HomePlace = 'notice' | 'events' | 'auctions';

export const SaveBlockHeightAction = createAction<{ name: HomePlace; height: number }>('@@HomePlaces/REMEMBER_PLACE');
