import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useHasRoomForPictures } from '../frame/useWindowRoom';
import type { LoginFlow } from '../useLoginFlow';
import { LargeBackLink } from './LoginBackLink';
import { stepStyles } from './stepStyles';

/** What every step of the sign-in is given. */
export interface StepProps {
  readonly flow: LoginFlow;
  readonly mainColor: string;
  /** In the panel of large screens, and not on a phone's page. */
  readonly isLarge: boolean;
}

interface SmallStepProps {
  readonly picture?: ReactNode;
  /** Lower windows have no room for the picture. */
  readonly pictureMinHeight?: number;
  readonly children: ReactNode;
}

interface LargeStepProps {
  readonly mainColor: string;
  readonly onBack?: () => void;
  readonly children: ReactNode;
}

/** The page around it has the button that leads back. */
const SmallStep = ({ picture, pictureMinHeight, children }: SmallStepProps) => {
  const hasRoom = useHasRoomForPictures(pictureMinHeight);
  return (
    <View style={stepStyles.column}>
      {hasRoom && picture}
      {children}
    </View>
  );
};

/** The organisation's pictures stand beside it: it needs none of its own. */
const LargeStep = ({ mainColor, onBack, children }: LargeStepProps) => (
  <View style={stepStyles.column}>
    {children}
    {onBack ? <LargeBackLink onPress={onBack} mainColor={mainColor} /> : null}
  </View>
);

interface StepFrameProps extends SmallStepProps, LargeStepProps {
  readonly isLarge: boolean;
}

/** What stands above and below a step. */
export const StepFrame = ({ isLarge, ...props }: StepFrameProps) =>
  isLarge ? <LargeStep {...props} /> : <SmallStep {...props} />;
