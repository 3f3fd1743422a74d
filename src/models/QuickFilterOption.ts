/** A chip above the home feed. */
export interface QuickFilterOption {
  id: number;
  name: string;
}

/** This chip opens the voice feed instead of filtering. */
export const VOICE_FEED_CHIP_ID = -1;
