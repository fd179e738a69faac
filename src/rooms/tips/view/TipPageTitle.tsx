import { createContext, use, useEffect, useRef } from 'react';
import { type StyleProp, type TextStyle, View, type ViewInstance } from 'react-native';
import { focusView } from '@/design-system/accessibility/screenReader';
import { Heading } from '@/design-system/typography/Heading';

/** Somebody has turned a page: from then on each one takes the focus when it comes. The first came with its screen. */
export const PagesTurned = createContext(false);

/** Pages that are out of sight take none. */
const TURNING = 450;

interface TipPageTitleProps {
  readonly title: string | undefined;
  readonly isVisible: boolean;
  readonly color?: string;
  readonly style?: StyleProp<TextStyle>;
}

export const TipPageTitle = ({ title, isVisible, color, style }: TipPageTitleProps) => {
  const view = useRef<ViewInstance>(null);
  const takesFocus = use(PagesTurned) && isVisible;
  useEffect(() => {
    if (!takesFocus) return undefined;
    const timer = setTimeout(() => focusView(view.current), TURNING);
    return () => clearTimeout(timer);
  }, [takesFocus]);
  return (
    <View ref={view}>
      <Heading namespace="Vedo" level={2} color={color} style={style}>
        {title}
      </Heading>
    </View>
  );
};
