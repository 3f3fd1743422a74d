import type { BannerEvent, CategoryEvents } from '@/models/Promotion';

const NONE: BannerEvent[] = [];

/** The events of a category; without one, those of the home screen. */
export const useCategoryEvents = (list: CategoryEvents[], cateId?: number): BannerEvent[] =>
  list.find(entry => entry.cateId === (cateId ?? null))?.events ?? NONE;
