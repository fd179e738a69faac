export { joinText as joinLongText } from './joinText';
