import { useWindowDimensions } from 'react-native';
import { createCustomDrawerNavigator } from '@/common/navigation/navigators/createCustomDrawerNavigator';
import {
  DRAWER_INITIAL_ROUTE,
  DRAWER_ROUTES_VALUES,
  getDrawerStart,
  ROUTER_ID,
} from '@/common/navigation/routes';
import { useTranslate } from '@/i18n/useTranslate';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { LoggedShell } from '@/shell/logged/LoggedShell';
import { DrawerMenuContent } from '@/shell/menu/DrawerMenuContent';
import { createMainStackNavigator } from './createMainStackNavigator';
import { SkipLink } from './SkipLink';

const Drawer = createCustomDrawerNavigator();

/** Each entry of the side menu is a main stack that starts on its own screen. */
const entries = [...DRAWER_ROUTES_VALUES].map((name) => ({
  name,
  component: createMainStackNavigator({ initialRouteName: getDrawerStart(name) }),
}));

/** A browser remembers each visit, also the second one to the same entry: so its way back asks for as many steps. */
const BACK_BEHAVIOR = isBrowserBuild ? 'fullHistory' : 'history';

const LARGEST_WIDTH = 400;
const SMALLEST_WIDTH = 301;

const getDrawerWidth = (windowWidth: number): number =>
  Math.min(LARGEST_WIDTH, Math.max((windowWidth * 2) / 3, SMALLEST_WIDTH));

/** What a signed-in user moves in. */
export default function DrawerLoggedNavigator() {
  const t = useTranslate();
  const { width } = useWindowDimensions();

  return (
    <>
      <SkipLink />
      <Drawer.Navigator
        id={ROUTER_ID.DRAWER}
        initialRouteName={DRAWER_INITIAL_ROUTE}
        backBehavior={BACK_BEHAVIOR}
        WrapperComponent={LoggedShell}
        drawerContent={(props) => <DrawerMenuContent {...props} />}
        screenOptions={{
          drawerWidth: getDrawerWidth(width),
          overlayAccessibilityLabel: t('global-user:menu-bar.closeMenu'),
        }}
      >
        {entries.map(({ name, component }) => (
          <Drawer.Screen key={name} name={name} component={component} />
        ))}
      </Drawer.Navigator>
    </>
  );
}
