/*
 * Looks up catalogue texts under the `detailView` prefix, with keys checked by the compiler.
 */
import i18n from '../../../core/texts';
import type { detailView } from '../../../core/texts/detailView';

type TextKey = keyof typeof detailView;

export const text = (key: TextKey): string => i18n.t(`detailView:${key}`);

/**
 * Turns "date" into "Date".
 */
export const capitalized = (key: TextKey) => text(key).replace(/^./, first => first.toUpperCase());
