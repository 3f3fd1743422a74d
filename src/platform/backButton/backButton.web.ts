const handlers = new Set<() => boolean>();
let goBack: (() => void) | undefined;

// Escape acts as the back button, except while a dialog is open.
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

export function onUnhandledBackButton(leave: () => void): void {
  goBack = leave;
}
