/**
 * The way the finger travels: a negative `dx` gives 'left'.
 */
export type SwipeDirection = 'left' | 'right' | 'up' | 'down';
