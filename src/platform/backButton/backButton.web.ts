const handlers = new Set<() => boolean>();
let goBack: (() => void) | undefined;

// Escape stands for the phone's back button. An open dialog keeps the key to itself.
window.addEventListener('keydown', ({ key }) => {
  const isBack = key === 'Escape' && !document.querySelector('dialog[open]');
  if (isBack && ![...handlers].reverse().some(handle => handle())) {
    goBack?.();
  }
});

export function onBackButton(handler: () => boolean): () => void {
  handlers.add(handler);
  return () => handlers.delete(handler);
}

export function onUnusedBackButton(leave: () => void): void {
  goBack = leave;
}
