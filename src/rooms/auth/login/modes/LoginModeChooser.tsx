/*
 * Offers one button for each auth config, in the order of the array, and one more for e-mail and
 * password where that is allowed. It keeps no state: a press hands the choice to the caller, and
 * for an organisation's button that is the whole config.
 */
import { StyleSheet, View } from 'react-native';
import type { AuthConfig, LoginButtonStyle } from '@/core/context/build/types';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface LoginModeChooserProps {
  readonly mainColor: string;
  readonly mainColorText: string;
  readonly outsiderStyle?: LoginButtonStyle;
  readonly allowOutsiderLogin?: boolean;
  readonly authConfigs: readonly AuthConfig[];
  /** With e-mail and password. */
  readonly onSelectOutsider: () => void;
  readonly onSelectAuthConfig: (config: AuthConfig) => void;
}

interface ModeButtonProps {
  readonly text: string;
  readonly look?: LoginButtonStyle;
  readonly mainColor: string;
  readonly mainColorText: string;
  readonly onPress: () => void;
}

/**
 * The look of a config wins over the defaults. Without numberOfLines a label gets 2 lines, or 4
 * with large letters; a given 1 stays 1 in both cases. btnStyle comes last in its list, so a fixed
 * height there also beats the growing one.
 */
const ModeButton = ({ text, look, mainColor, mainColorText, onPress }: ModeButtonProps) => {
  const isLargeFont = Tokens.font.useIsLargeFontSizeEnabled();
  return (
    <RoundedButton
      text={text}
      textColor={mainColorText}
      textStyle={[styles.text, look?.btnTextStyle]}
      textNbOfLines={look?.numberOfLines ?? (isLargeFont ? 4 : 2)}
      bgColor={look?.btnStyle?.backgroundColor ?? mainColor}
      btnStyle={[styles.button, isLargeFont && styles.growing, look?.btnStyle]}
      onPress={onPress}
    />
  );
};

/** Where an organisation lets its own people in by other ways than e-mail and password. */
export default function LoginModeChooser({
  mainColor,
  mainColorText,
  outsiderStyle,
  allowOutsiderLogin,
  authConfigs,
  onSelectOutsider,
  onSelectAuthConfig,
}: LoginModeChooserProps) {
  const t = useTranslate();
  const colors = { mainColor, mainColorText };
  // Any other position, or no style at all, leaves this button below the others.
  const isOutsiderFirst = outsiderStyle?.position === 'top';
  const outsider = allowOutsiderLogin ? (
    <ModeButton
      {...colors}
      text={t('global-user:login.outsiderButtonText')}
      look={outsiderStyle}
      onPress={onSelectOutsider}
    />
  ) : null;

  // Type and login key make up the React key together, so configs may share a type, but not the
  // whole pair. The label is looked up by login key: 'acme' would need the text
  // global-user:login.acmeButtonText.
  return (
    <View style={styles.column}>
      {isOutsiderFirst && outsider}
      {authConfigs.map((config) => (
        <ModeButton
          key={`${config.loginType} ${config.loginKey}`}
          {...colors}
          text={t(`global-user:login.${config.loginKey}ButtonText`)}
          look={config.loginBtnStyles}
          onPress={() => onSelectAuthConfig(config)}
        />
      ))}
      {!isOutsiderFirst && outsider}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 20, paddingTop: 16 },
  button: { width: '100%', height: 50 },
  growing: { height: 'auto', minHeight: 50, paddingVertical: 8 },
  text: { textAlign: 'center', fontWeight: 'bold' },
});
