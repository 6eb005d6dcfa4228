/** "px-reaction" and 5 give "gf.px-reaction5". */
export const generatePeriodOptionsCommand = (name: string, count = 1) => `gf.${name}${count}`;
