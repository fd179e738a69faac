/*
 * A controlled toggle for showing a password. It holds no state: a press hands the opposite of
 * isShown to onChange, and the icon changes when the parent passes the new value back.
 */
import { Pressable, StyleSheet } from 'react-native';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { EyeSlashIcon } from '@/design-system/icons/general/EyeSlashIcon';
import { useTranslate } from '@/i18n/useTranslate';

interface ShowPasswordButtonProps {
  readonly isShown: boolean;
  readonly onChange: (isShown: boolean) => void;
  readonly color: string;
}

/** The field beside it keeps this much free at its end. */
export const TOUCH_SIZE = 48;

/** The eye at the end of a password. */
export const ShowPasswordButton = ({ isShown, onChange, color }: ShowPasswordButtonProps) => {
  const t = useTranslate();
  const Icon = isShown ? EyeSlashIcon : EyeIcon;
  // The spoken label stays the same in both states; aria-checked alone tells them apart.
  return (
    <Pressable
      role="checkbox"
      aria-label={t('global-user:login.loginConnect.showPassword')}
      aria-checked={isShown}
      onPress={() => onChange(!isShown)}
      style={styles.button}
    >
      <Icon size={22} color={color} />
    </Pressable>
  );
};

/**
 * The button lies over the end of its container, out of the layout, so the field must leave
 * TOUCH_SIZE free or long text would run beneath it.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    end: 0,
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
