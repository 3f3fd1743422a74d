const running = new Set<() => void>();
const waiting = new Set<() => void>();

/**
 * Counts a transition, an animation or a touch as running until the returned function is called, at most for `longest`
 * ms: one whose end goes missing must not hold the app's first loads back for good.
 */
export function startInteraction(longest: number): () => void {
  const end = () => {
    clearTimeout(timer);
    running.delete(end);
    runWaiting();
  };
  const timer = setTimeout(end, longest);
  running.add(end);
  return end;
}

/** Runs `task` soon, once no interaction is running. Returns a function that cancels it. */
export function runAfterInteractions(task: () => void): () => void {
  const entry = () => task();
  waiting.add(entry);
  setTimeout(runWaiting, 0);
  return () => {
    waiting.delete(entry);
  };
}

function runWaiting(): void {
  for (const task of waiting) {
    if (running.size) {
      return;
    }
    waiting.delete(task);
    task();
  }
}
