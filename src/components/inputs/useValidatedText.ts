import { useEffect, useRef, useState } from 'react';

import { findError, type InputRules, messages } from './inputValidationRules';

/** Checks and reports the typed text once typing has paused. The field itself holds the text. */
export function useValidatedText(rules: InputRules, delayMs: number, onTextChange?: (text: string) => void) {
  /** The text at the last pause; undefined until the user has entered the field. */
  const [text, setText] = useState<string>();
  const [error, setError] = useState<string>();
  const [pauseMs] = useState(delayMs);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const check = (typed: string) => {
    timer.current = undefined;
    setText(typed);
    setError(findError(typed, rules));
    onTextChange?.(typed);
  };
  // The timer must use the latest rules and callback.
  const latestCheck = useRef(check);
  useEffect(() => {
    latestCheck.current = check;
  });

  const stopTimer = () => {
    clearTimeout(timer.current);
    timer.current = undefined;
  };
  useEffect(() => stopTimer, []);

  return {
    text,
    error,
    enter: (initialText = '') => setText(text ?? initialText),
    change(typed: string) {
      stopTimer();
      timer.current = setTimeout(() => latestCheck.current(typed), pauseMs);
    },
    /** Reports nothing. */
    clear() {
      stopTimer();
      setText('');
      if (rules.required) {
        setError(messages.isRequired);
      }
    },
    leave() {
      // Text that is still to be checked gets its error then.
      if (rules.required && text === '' && !error && !timer.current) {
        setError(messages.isRequired);
      }
    },
  };
}
