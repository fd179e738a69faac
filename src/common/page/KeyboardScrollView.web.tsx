/** The browser itself keeps a field in view while someone types. */
export { ScrollView as KeyboardScrollView } from 'react-native';
