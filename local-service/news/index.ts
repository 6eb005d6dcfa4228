export { demoHeadlines } from './demoReleases';
export { Hub } from './hub';
export { registerHub } from './routes';
