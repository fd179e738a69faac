import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** The phone's back button is a way out of the lesson as well, where nothing in the lesson lies behind. */
export const useBackButton = (ask: (() => void) | undefined): void => {
  const navigation = useNavigation();
  const answer = useEffectEvent(() => {
    if (!ask || !navigation.isFocused() || navigation.getState()?.index) return false;
    ask();
    return true;
  });
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => answer());
    return () => subscription.remove();
  }, []);
};
