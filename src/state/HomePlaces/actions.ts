import { createAction } from '@reduxjs/toolkit';

export type HomePlace = 'notice' | 'events' | 'auctions';

export const RememberPlaceAction = createAction<{ name: HomePlace; height: number }>('@@HomePlaces/REMEMBER_PLACE');
