export { openLink as openInBrowser } from './openLink';
