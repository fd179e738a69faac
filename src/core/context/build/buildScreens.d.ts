/** Whichever build it is: its file in `builds/`, or the empty one of builds that bring no screens. */
declare module '@build-screens' {
  const screens: import('./types').BuildScreens;
  export default screens;
}
