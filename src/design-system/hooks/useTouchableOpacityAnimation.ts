import { useOpacityAnimation } from './animations';
import { usePress } from './usePress';

const PRESSED = 0.6;

/** What is pressed fades a little: the style is for the visible button, the handlers for its touch area. */
export const useTouchableOpacityAnimation = ({ isDisabled = false }: { readonly isDisabled?: boolean }) => {
  const { isPress, ...pressHandlers } = usePress({ disablePress: isDisabled });
  const animStyle = useOpacityAnimation({ trigger: isPress, from: 1, to: PRESSED, duration: 120 });
  return { animStyle, ...pressHandlers };
};
