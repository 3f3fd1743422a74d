/** A chip above the home feed. */
export interface QuickFilterOption {
  id: number;
  name: string;
}

/** The chip of this id filters nothing: it opens the voice feed. */
export const VOICE_FEED_CHIP_ID = -1;
