/** Runs `task` once the browser has drawn what has just been mounted. A hidden page draws nothing, so it doesn't wait. */
export function afterFrame(task: () => void): void {
  if (document.hidden) {
    task();
  } else {
    requestAnimationFrame(() => setTimeout(task, 0));
  }
}
