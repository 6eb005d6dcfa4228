/* The parts of a skeleton's drawing, in SVG terms. */
export { default as ContentLoader, Circle, Path, Rect } from 'react-content-loader/native';
export { G } from 'react-native-svg';
