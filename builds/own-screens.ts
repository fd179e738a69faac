import { lazyScreen } from '@/common/navigation/lazyScreen';
import { lazyView } from '@/common/navigation/lazyView';
import type { BuildScreens } from '@/core/context/build/types';

/** A greeting of its own before the earlier sign-in, which gets a line of help, and terms of use in short. */
const ownScreens: BuildScreens = {
  Login: lazyScreen(() => import('./own-screens/Greeting')),
  LoginExternal: lazyScreen(() => import('@/rooms/auth/legacy-login/LegacyLoginScreen')),
  Cgus: lazyScreen(() => import('./own-screens/ShortTerms')),
  customLoginComponent: lazyView(() => import('./own-screens/HelpLine')),
};

export default ownScreens;
