/*
 * Lets the user pick how to prove an account: by e-mail or by text message, each offered with the
 * address it would use. Nothing is sent from here: a press runs the callback of the chosen way,
 * and what follows is up to the parent. The frame's props go on to ValidationFrame as they came,
 * while mainColor is also read for the picture and the buttons. A way is offered when its address
 * is a non-empty string, so with neither address the step shows its texts and no button.
 */
import { StyleSheet, View } from 'react-native';
import { isSmallScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { palette } from '@/design-system/earlier/palette';
import { ChatTextIcon } from '@/design-system/icons/general/ChatTextIcon';
import { EnvelopeSimpleIcon } from '@/design-system/icons/general/EnvelopeSimpleIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { useHasRoomForPictures } from '@/rooms/auth/login/frame/useWindowRoom';
import { ValidationFrame, type ValidationFrameProps } from '@/rooms/auth/login/frame/ValidationViewsWrapper';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { SecurityPicto } from './pictos';

interface MethodProps {
  readonly text: string;
  readonly address: string;
  readonly buttonLabel: string;
  readonly LeadingIcon: IconComponent;
  readonly mainColor: string;
  readonly onPress: () => void;
}

/**
 * Takes out the two texts it draws itself and spreads the rest into LoginButton. A prop added to
 * MethodProps therefore reaches the button too, unless it is taken out here.
 */
const Method = ({ text, address, ...buttonProps }: MethodProps) => (
  <View style={styles.method}>
    <Body type="regular-2" style={styles.text}>
      {text}
    </Body>
    <Body type="bold-2" style={styles.text}>
      {address}
    </Body>
    <LoginButton {...buttonProps} label={buttonProps.buttonLabel} />
  </View>
);

interface SecuringChoiceProps
  extends Pick<ValidationFrameProps, 'hideTabs' | 'mainColor' | 'backgroundImage' | 'onGoBack'> {
  /**
   * Undefined and an empty string both hide this way; the same goes for mobileNumber.
   */
  readonly email?: string;
  readonly mobileNumber?: string;
  /**
   * Goes to the frame as currentStep, and counts as 2 when the parent gives none.
   */
  readonly step?: number;
  readonly onSmsChoosed: () => void;
  readonly onEmailChoosed: () => void;
}

/** By which way the user proves whose account it is. */
export const SecuringChoice = ({
  email,
  mobileNumber,
  step = 2,
  onSmsChoosed,
  onEmailChoosed,
  ...frameProps
}: SecuringChoiceProps) => {
  const t = useTranslate();
  const isSmall = useAppSelector(isSmallScreen);
  // Decides whether the picture is drawn at all; isSmall only picks its size, 80 by 90 instead of
  // 105 by 128.
  const hasRoom = useHasRoomForPictures();
  const { mainColor } = frameProps;
  // Completes a key: text('title') asks for global-user:login.secureAccount.title.
  const text = (name: string): string => t(`global-user:login.secureAccount.${name}`);
  return (
    <ValidationFrame {...frameProps} label={text('title')} currentStep={step} displaySupportEmail={false}>
      <View style={[styles.column, isSmall && styles.dense]}>
        {hasRoom && <SecurityPicto fill={mainColor} style={isSmall ? styles.smallPicto : styles.picto} />}
        <Body type="bold-2" style={styles.text}>
          {text('info')}
        </Body>
        <Body type="regular-2" style={styles.text}>
          {text('chooseMethod')}
        </Body>
        {email ? (
          <Method
            text={text('byEmail')}
            address={email}
            buttonLabel={text('byEmailButton')}
            LeadingIcon={EnvelopeSimpleIcon}
            mainColor={mainColor}
            onPress={onEmailChoosed}
          />
        ) : null}
        {mobileNumber ? (
          <Method
            text={text('bySMS')}
            address={mobileNumber}
            buttonLabel={text('bySMSButton')}
            LeadingIcon={ChatTextIcon}
            mainColor={mainColor}
            onPress={onSmsChoosed}
          />
        ) : null}
      </View>
    </ValidationFrame>
  );
};

/**
 * Dense follows column in the style list, so on small screens its gap of 10 replaces the 25.
 */
const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 400, alignSelf: 'center', alignItems: 'center', gap: 25 },
  dense: { gap: 10 },
  picto: { width: 105, height: 128 },
  smallPicto: { width: 80, height: 90 },
  method: { width: '100%', alignItems: 'center', gap: 6 },
  text: { textAlign: 'center', color: palette.darkBlue500 },
});
