import { useNavigation } from '@react-navigation/native';
import { useAndroidBackHandler } from '@/design-system/accessibility/useAndroidBackHandler';

/** The phone's back button is a way out of the lesson as well, where nothing in the lesson lies behind. */
export const useBackButton = (ask: (() => void) | undefined): void => {
  const navigation = useNavigation();
  useAndroidBackHandler(() => {
    if (!ask || !navigation.isFocused() || navigation.getState()?.index) return false;
    ask();
    return true;
  });
};
