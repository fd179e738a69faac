export { Circle, default, Mask, Path, Rect } from 'react-native-svg';
