import { renderHook } from '@testing-library/react-native';
import { useTranslation } from 'react-i18next';
import i18n from '.';

it.each<[string, string, Record<string, unknown>, unknown]>([
  [
    'takes a plural',
    'notifications:notifications_per',
    { count: 4, period: 'WEEK' },
    'About 4 notifications per week',
  ],
  [
    'takes the plural of none',
    'notifications:notifications_per',
    { count: 0, period: 'DAY' },
    'About 0 notifications per day',
  ],
  [
    'takes a singular',
    'notifications:notifications_per',
    { count: 1, period: 'DAY' },
    'About 1 notification per day',
  ],
  ['goes without a plural form', 'notifications:unread', { count: 2 }, 'Unread (2)'],
  ['follows a reference within a namespace', 'menu:env', { env: 'QA' }, 'Environment DEV'],
  [
    'follows a reference on two lines',
    'update:download_message',
    { store: 'firebase' },
    'Please download the newest version of Ulmara\nfrom Firebase App Distribution to continue.',
  ],
  ['gives the key of a missing text', 'overviewPage:EPS', {}, 'EPS'],
  [
    'leaves what a user typed alone',
    'search:empty_message',
    { value: '$t(search:empty_message)' },
    'We couldn\'t find any results matching "$t(search:empty_message)"',
  ],
  ['finds bare keys in the shared texts', 'no_internet_connection', {}, 'No internet connection'],
  [
    'gives a whole table',
    'common:tablet_toast',
    {},
    expect.objectContaining({ cta: 'Launch web app' }),
  ],
  ['reads the words of other tables', 'news:subGroups.oilandgas_oilg', {}, 'Oil and Gas'],
  [
    'joins a row with its figure',
    'estimatesTable:fest_sales_pct_chg_yoy',
    {},
    'Sales, Adj. - YoY %',
  ],
  [
    'fills in the limits of a password',
    'errors:password_incorrect_length_and_type',
    { type: 'letter' },
    'Your password must be 6-40 characters and contain at least 1 letter',
  ],
])('%s', (_, address, options, text) => {
  expect(i18n.t(address as 'close', options)).toEqual(text);
});

it('follows references in a screen bound to a namespace or to none', () => {
  const bound = renderHook(() => useTranslation(['menu', 'common'])).result.current.t;
  const free = renderHook(() => useTranslation()).result.current.t;
  expect(bound('env', { env: 'PROD' })).toBe('Environment PROD');
  expect(bound('common:done')).toBe('Done');
  expect(free('menu:env', { env: 'QA' })).toBe('Environment DEV');
});
