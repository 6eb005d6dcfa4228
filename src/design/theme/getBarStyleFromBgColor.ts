import Color from 'color';

/** Whether light texts are needed on a colour. */
export const isDarkColor = (color: string) => Color(color).isDark();

export const getBarStyleFromBgColor = (color: string) =>
  isDarkColor(color) ? ('light-content' as const) : ('dark-content' as const);
