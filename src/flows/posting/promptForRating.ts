import { postedCounterSelector, ratingStatusSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

const POSTS_PER_PROMPT = 3;

/** Opens the review sheet after a delay, if this post is one that asks for a rating. Returns a function that cancels. */
export function promptForRating(delayMs: number): () => void {
  const state = store.getState();
  const isDue = ratingStatusSelector.selector(state) && postedCounterSelector.selector(state) % POSTS_PER_PROMPT === 0;
  const timer = isDue ? setTimeout(() => NavigationServices.navigate('OnboardReviewApp'), delayMs) : undefined;
  return () => clearTimeout(timer);
}
