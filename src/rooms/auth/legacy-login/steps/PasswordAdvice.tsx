/*
 * Explains in a modal what a good password holds: a title, an introduction and a list of character
 * kinds. It checks nothing itself; minChar only fills in the translated texts. The caller mounts
 * it to open it and unmounts it in onClose.
 */
import { StyleSheet, View } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { palette } from '@/design-system/earlier/palette';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';

interface PasswordAdviceProps {
  readonly minChar: number;
  readonly mainColor: string;
  readonly onClose: () => void;
}

/**
 * The names are the last parts of translation keys, and their order is the order of the list. A
 * new kind needs a text under the same explanation prefix.
 */
const KINDS = ['digits', 'upperCase', 'lowerCase', 'specialChar'] as const;

/** How to make up a password that nobody guesses. */
export const PasswordAdvice = ({ minChar, mainColor, onClose }: PasswordAdviceProps) => {
  const t = useTranslate();
  // Every text is given minChar, so any translation may mention the least length. With 'digits' it
  // reads explanation.digits, which becomes one line of the list after a dash.
  const text = (name: string): string =>
    t(`global-user:login.passwordStrength.explanation.${name}`, { minChar });
  return (
    <GlobalPortal>
      <SimpleModal onClose={onClose} disableOverlay containerStyle={styles.card}>
        {({ closeWithAnimation }) => (
          <DialogContent style={styles.content}>
            <View style={[styles.titleRow, { borderColor: mainColor }]}>
              <Body type="regular-2" role="heading" style={styles.title}>
                {text('title')}
              </Body>
            </View>
            <Body type="regular-2">{text('intro')}</Body>
            <Body type="regular-3">{KINDS.map((kind) => `- ${text(kind)}`).join('\n')}</Body>
            <LoginButton
              label={t('global-user:fusion.next')}
              mainColor={mainColor}
              onPress={closeWithAnimation}
            />
          </DialogContent>
        )}
      </SimpleModal>
    </GlobalPortal>
  );
};

const styles = StyleSheet.create({
  card: { maxWidth: 400, maxHeight: '90%', padding: 0 },
  content: { gap: 16, padding: 24 },
  titleRow: { paddingStart: 12, borderStartWidth: 4 },
  title: { ...Look.type.title, fontWeight: 'bold', color: palette.darkBlue500 },
});
