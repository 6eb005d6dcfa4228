import { type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { EVENING } from '../alertScreens';
import { demo, startService, until } from '../harness';
import { type Phone, startPhone } from './phone';

const TABS: [tab: string, content: string | RegExp][] = [
  ['News', /, Mar \d+, /],
  ['Search', 'Popular searches'],
  ['Movers', 'Gainers'],
  ['Markets', 'Major Indices'],
  ['Watchlist', /^NBUY, /],
];

const SECURITY_TABS: [tab: string, content: string | RegExp][] = [
  ['Estimates', 'Income Statement'],
  ['Price Target', 'Average Price Target'],
  ['Graphs', 'YTD'],
  ['Transcripts', /Earnings Call/],
  ['Press Releases', /, Press Release$/],
  ['News', /, Mar \d+, /],
];

let service: ChildProcess;
let address: string;
let phone: Phone;

beforeAll(async () => {
  ({ service, address } = await startService());
});

beforeEach(async () => {
  await fetch(`${address}/test/reset`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ now: EVENING }),
  });
});

afterEach(() => {
  phone.draw(phone.system);
  phone.stop();
});

afterAll(async () => {
  if (service?.kill()) await once(service, 'exit');
});

const logIn = async () => {
  await phone.press('Log in');
  await phone.type('Email', demo.email);
  await phone.press('Next');
  await phone.type('Password', demo.password);
  await phone.press('Log in');
  await phone.see('Major Indices');
};

/** From the watchlist to a security's alerts and back. */
const setAlert = async (goBack: () => Promise<void>) => {
  await phone.press(/^NBUY, /);
  await phone.see('Key Data');
  await phone.press(/^Alerts, /);
  await phone.press('Add Alert');
  await phone.press('+20%');
  await phone.press('Create Alert');
  await phone.see(/^Above [\d.]+ USD$/);
  await goBack();
  await phone.see('Key Data');
  await goBack();
  await phone.seeNo('Key Data');
};

/** The chart of the security in front fails to renew itself after a while away, and stays. */
const keepChart = async () => {
  const getPages = () => phone.getWebPages().map(({ tag }) => tag);
  const untilNewer = async (than = 0) => {
    await until(() => getPages().some(tag => tag > than));
    return phone.getWebPages()[0];
  };
  const chart = await untilNewer();
  phone.endWebPage(chart);
  phone.leaveFor(6 * 60_000);
  const failed = await untilNewer(chart.tag);
  phone.endWebPage(failed, true);
  // The next try comes after the moment at which a drawn page takes away the earlier one.
  await untilNewer(failed.tag);
  expect(getPages()).toContain(chart.tag);
};

/** From the markets tab into the account menu, where it ends. */
const chooseDarkTheme = async (goBack: () => Promise<void>) => {
  for (const row of ['Account Settings', 'Settings', 'Color Theme', 'Dark']) await phone.press(row);
  await phone.seeDark();
  await goBack();
  await phone.see('Reset Settings');
  await goBack();
  await phone.seeNo('Reset Settings');
};

it.each(['android', 'ios'] as const)('a user walks through the app on %s', async system => {
  phone = await startPhone({ system, service: address, now: EVENING });
  const pressArrow = () => phone.press('Back');
  const pressBackButton = async () => {
    await phone.untilTouchable('Back');
    phone.pressBackButton();
  };
  const goBack = system === 'android' ? pressBackButton : pressArrow;
  await logIn();

  for (const [tab, content] of TABS) {
    await phone.press(tab);
    await phone.see(content);
    // Its field has opened the keyboard, which covers the tabs.
    if (tab === 'Search') await phone.press('Cancel');
  }
  await phone.press('Detail view');
  await phone.see('Ticker');
  await pressArrow();
  await phone.seeNo('Ticker');
  await setAlert(goBack);

  phone.openLink('ulmara://security/eq-usfull');
  await phone.see('Key Data');
  await keepChart();
  for (const [tab, content] of SECURITY_TABS) {
    await phone.press(tab);
    await phone.see(content);
  }
  await phone.press(/, Mar \d+, (?!Tessaly Newswire)/);
  await until(() => phone.pages.length > 0);
  await phone.press(/, Mar \d+, Tessaly Newswire$/);
  await phone.see('Article Topics');
  phone.pressMessage({ type: 'security_data', entityId: 'eq-nobuys' });
  await phone.see('Key Data');
  await goBack();
  await phone.seeNo('Key Data');

  await phone.press('Markets');
  await chooseDarkTheme(goBack);

  phone.setConnected(false);
  await phone.see('No internet connection');
  await phone.press('Notifications');
  await phone.see('Network Error');
  phone.setConnected(true);
  await phone.see('Enable Notifications');
  await phone.seeNo('No internet connection');
  // The toast would take a press of the back button.
  await pressArrow();

  await phone.press('Log out');
  await phone.press('Confirm');
  await phone.see('Sign up for free');
  expect(phone.problems).toEqual([]);
});
