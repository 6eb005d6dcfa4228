import { isNumberText } from './isNumberText';

it.each(['-1,234.50', '+0.46%', '(1.5)B', '3.1bp', 'USD -12.30', 'Tue 4:00pm', 0, [[12, '%']]])(
  'takes %j for a number',
  text => expect(isNumberText(text)).toBe(true),
);

it.each(['Mega-Cap', 'N/A', 'BRK-B', '10-K', 'CL-1', 'Nasdaq-100', 'Sales rise 5%', undefined])(
  'takes %j for words',
  text => expect(isNumberText(text)).toBe(false),
);
