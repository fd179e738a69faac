import { useEffect, useEffectEvent } from 'react';
import { announce } from './screenReader';

interface AnnouncementOptions {
  readonly accessibilityLabel?: string;
  readonly announceOnMount?: boolean;
}

/** Has the label read aloud once, when its owner first shows. */
export const useAccessibilityAnnouncement = ({
  accessibilityLabel,
  announceOnMount = false,
}: AnnouncementOptions): void => {
  const announceLabel = useEffectEvent(() => {
    if (announceOnMount && accessibilityLabel) announce(accessibilityLabel);
  });
  useEffect(() => announceLabel(), []);
};
