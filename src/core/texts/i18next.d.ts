import 'i18next';
import type { resources } from './resources';

/** Lets the compiler know every text: an address that leads to none is an error. */
declare module 'i18next' {
  interface CustomTypeOptions {
    defaultNS: ['common', keyof (typeof resources)['en']];
    resources: (typeof resources)['en'];
    returnObjects: true;
  }
}
