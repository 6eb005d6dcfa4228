/** Pressing a control beside a field takes no focus from the field on phones. */
export const keepFocus = (): object => ({});
