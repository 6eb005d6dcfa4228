import { useEffect, useState } from 'react';

const isTextField = (target: EventTarget | null) =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement &&
    !['button', 'checkbox', 'file', 'radio', 'range'].includes(target.type));

/** A browser tells nothing of keyboards: a focused text field counts as a shown one. */
export const useKeyboard = (_animate = false) => {
  const [isKeyboardVisible, setVisible] = useState(false);
  useEffect(() => {
    const handleFocus = (event: FocusEvent) => setVisible(isTextField(event.target));
    const handleBlur = (event: FocusEvent) => setVisible(isTextField(event.relatedTarget));
    // A field with auto focus has it before this.
    setVisible(isTextField(document.activeElement));
    document.addEventListener('focusin', handleFocus);
    document.addEventListener('focusout', handleBlur);
    return () => {
      document.removeEventListener('focusin', handleFocus);
      document.removeEventListener('focusout', handleBlur);
    };
  }, []);
  return { isKeyboardVisible, keyboardHeight: 0 };
};
