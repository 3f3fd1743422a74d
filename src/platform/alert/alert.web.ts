/*
 * Shows an alert in the browser as a modal `dialog` element that is built on each call and removed
 * once a button is pressed. The local helper creates, styles and appends every element, from the
 * dialog down to its buttons. A press closes the dialog first and then runs that button's handler.
 */
import { AppColors } from '@/theme/colors';
import { fontFamily } from '@/theme/sizes';

import { takePress } from '../gestures/takePress';

import type { AlertButton } from './types';

/**
 * Keeps element ids unique while several alerts are open, so that each dialog's ARIA attributes
 * point to its own text.
 */
let alertCount = 0;

/** A dialog styled like a native alert; only its buttons dismiss it. */
export function alert(title: string, message: string | undefined, buttons: AlertButton[]): void {
  const id = `alert-${++alertCount}`;
  const dialog = add(document.body, 'dialog', {
    background: AppColors.white,
    border: 'none',
    borderRadius: '14px',
    boxSizing: 'border-box',
    color: AppColors.black,
    fontFamily: `${fontFamily}, sans-serif`,
    // The app's default weight; any other would need another font download.
    fontWeight: '500',
    maxWidth: '300px',
    padding: '20px 0 0',
    textAlign: 'center',
    width: '80%',
  });
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-labelledby', `${id}-title`);
  // Blocks Escape; browsers without `closedby` fire "cancel" instead.
  dialog.setAttribute('closedby', 'none');
  dialog.addEventListener('cancel', event => event.preventDefault());

  const heading = add(dialog, 'h2', { fontSize: '17px', margin: '0 20px 8px', overflowWrap: 'anywhere' }, title);
  heading.id = `${id}-title`;
  // An empty message is treated like a missing one: no paragraph and no description for screen
  // readers.
  if (message) {
    const text = add(
      dialog,
      'p',
      { fontSize: '14px', margin: '0 20px', overflowWrap: 'anywhere', textWrap: 'pretty', whiteSpace: 'pre-line' },
      message,
    );
    text.id = `${id}-message`;
    dialog.setAttribute('aria-describedby', text.id);
  }

  const border = `1px solid ${AppColors.tertiary_grey_3}`;
  const row = add(dialog, 'div', { borderTop: border, display: 'flex', marginTop: '20px' });
  buttons.forEach(({ text, style, onPress }) => {
    const button = add(
      row,
      'button',
      {
        background: 'none',
        border: 'none',
        // Also rounds the focus ring, which would otherwise overflow the dialog's corners.
        borderRadius: '14px',
        color: style === 'destructive' ? AppColors.red : AppColors.black,
        cursor: 'pointer',
        flex: '1',
        font: 'inherit',
        fontSize: '16px',
        fontWeight: style === 'cancel' ? '500' : '700',
        minHeight: '48px',
        outlineOffset: '-6px',
        padding: '8px',
      },
      text,
    );
    button.type = 'button';
    button.addEventListener('click', nativeEvent => {
      // A press that `takePress` turns down leaves the dialog open and its handler uncalled.
      if (!takePress({ nativeEvent }, button)) {
        return;
      }
      // Closing comes before the handler, so a handler that opens another alert or moves the focus
      // isn't undone by this dialog's closing.
      dialog.close();
      dialog.remove();
      onPress?.();
    });
  });

  // The dialog must already be in the document, or `showModal` throws.
  dialog.showModal();
  // Moves the focus from the browser's default choice to the last button; with no buttons, nothing
  // happens.
  (row.lastElementChild as HTMLElement | null)?.focus();
}

function add<Tag extends keyof HTMLElementTagNameMap>(
  parent: HTMLElement,
  tag: Tag,
  style: Partial<CSSStyleDeclaration>,
  text = '',
): HTMLElementTagNameMap[Tag] {
  const element = document.createElement(tag);
  Object.assign(element.style, style);
  // Set as text, so markup in a title or message appears literally.
  element.textContent = text;
  parent.append(element);
  return element;
}
