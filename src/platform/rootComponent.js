// All that the start takes of `expo` in browsers, see the bundler's settings.
export { default as registerRootComponent } from 'expo/src/launch/registerRootComponent';
