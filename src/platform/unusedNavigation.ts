// Stands in browsers for parts of the navigation that the app has no use for, see the bundler's settings.
export const NavigationContainer = undefined;

/** Asked for when somebody hands settings to a navigator's maker in place of elements. */
export const createComponentForStaticNavigation = (): never => {
  throw new Error('Navigators are written as elements here.');
};
/** Packages make their factories at once, whether anybody uses them or not. */
export const createScreenFactory = () => createComponentForStaticNavigation;
