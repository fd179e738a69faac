import { Appearance, StatusBar } from 'react-native';

/** The screens are drawn in light colours. A dark phone would write white on white in its own controls and bars. */
export const keepLight = (): void => {
  Appearance.setColorScheme('light');
  StatusBar.setBarStyle('dark-content');
};
