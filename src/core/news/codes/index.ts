export { MtnTopicLabel, MtnTopicsCode } from './mtnTopics';
