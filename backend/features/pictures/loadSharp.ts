import type sharp from 'sharp';

/** Loads sharp lazily, because it takes longer than the rest of the start-up. */
export const loadSharp = (): typeof sharp => require('sharp');
