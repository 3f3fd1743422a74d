import type sharp from 'sharp';

/** Loads it when it's first needed: that takes longer than all the rest of the start. */
export const loadSharp = (): typeof sharp => require('sharp');
