import { getLocales } from 'expo-localization';
import i18n, { type TOptions } from 'i18next';
import { initReactI18next } from 'react-i18next';
import { DEFAULT_LANGUAGE, resources } from './resources';

/*
 * Modules translate while they load, so this one is the very first import of the app's entry. Texts
 * are all in the code: the set-up has ended when the next module loads.
 */
const language = getLocales().find(({ languageCode }) => languageCode && languageCode in resources);

void i18n.use(initReactI18next).init({
  resources,
  lng: language?.languageCode ?? DEFAULT_LANGUAGE,
  fallbackLng: DEFAULT_LANGUAGE,
  defaultNS: 'common',
  // An address of a table gives the whole table.
  returnObjects: true,
  // Plurals are a key and its twin with "_plural".
  compatibilityJSON: 'v3',
  interpolation: { escapeValue: false },
  react: { useSuspense: false },
});

/*
 * A text may refer to another one of its own namespace, "$t(envs.QA)". The library only finds it
 * when the namespace came as an option, not as part of the address.
 */
const translate = i18n.t.bind(i18n) as (key: unknown, options?: unknown) => unknown;
i18n.t = ((address: unknown, options?: TOptions) => {
  if (typeof address !== 'string' || !address.includes(':')) return translate(address, options);
  const colon = address.indexOf(':');
  return translate(address.slice(colon + 1), { ...options, ns: address.slice(0, colon) });
}) as typeof i18n.t;

export default i18n;
