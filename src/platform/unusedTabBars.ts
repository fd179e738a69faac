// Stands in browsers for the bars that packages draw over tabs, see the bundler's settings.
const nothing = (): null => null;

export { nothing as MaterialTopTabBar, nothing as TabBar };
