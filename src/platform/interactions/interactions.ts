import { afterFrame } from './afterFrame';

const running = new Set<() => void>();
const waiting = new Set<() => void>();

/**
 * Marks a transition, animation or touch as running until the returned function is called. The timeout stops a missed
 * end call from blocking queued tasks forever.
 */
export function startInteraction(timeoutMs: number): () => void {
  const end = () => {
    clearTimeout(timer);
    running.delete(end);
    afterFrame(runWaiting);
  };
  const timer = setTimeout(end, timeoutMs);
  running.add(end);
  return end;
}

/** Runs `task` soon, once no interaction is running. Returns a function that cancels it. */
export function runAfterInteractions(task: () => void): () => void {
  const entry = () => task();
  waiting.add(entry);
  setTimeout(() => afterFrame(runWaiting), 0);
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
