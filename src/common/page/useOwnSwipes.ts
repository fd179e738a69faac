import { useEffect } from 'react';
import { isBrowserBuild } from '@/platform/isBrowserBuild';

/** Some browsers take a swipe for the way back, out of the page: here it turns the pages of what is shown. */
export const useOwnSwipes = (): void => {
  useEffect(() => {
    if (!isBrowserBuild) return undefined;
    const { style } = document.documentElement;
    style.overscrollBehaviorX = 'none';
    return () => {
      style.overscrollBehaviorX = '';
    };
  }, []);
};
