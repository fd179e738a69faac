/*
 * Shows the password rules in a dialog drawn through a portal, without the strength bar. The
 * caller holds the open state in visible and is told of closing through onModalClose; nothing here
 * closes the dialog by itself.
 */
import { StyleSheet } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Heading } from '@/design-system/typography/Heading';
import { PasswordPolicyRules } from './PasswordStrengthAndPolicy';
import { usePasswordPolicy } from './passwordPolicy';

interface PasswordStrengthModalProps {
  readonly label: string;
  readonly password: string;
  readonly visible: boolean;
  readonly onModalClose?: () => void;
}

/**
 * A component of its own, so that the hook for the policy runs only while the dialog is open.
 * PasswordStrengthModal returns null when hidden and calls no hook itself.
 */
const PasswordStrengthModalComponent = ({ password }: { readonly password: string }) => (
  <PasswordPolicyRules password={password} passwordPolicy={usePasswordPolicy()} textStyle={styles.rule} />
);

/** The rules of a password, for pages without room for them. */
export const PasswordStrengthModal = ({
  label,
  password,
  visible,
  onModalClose = () => {},
}: PasswordStrengthModalProps) =>
  visible ? (
    <GlobalPortal>
      <SimpleModal onClose={onModalClose} containerStyle={[styles.card, Tokens.shadow.medium]} showCloseBtn>
        <DialogContent style={styles.content}>
          <Heading namespace="Vedo" level={5} style={styles.label}>
            {label}
          </Heading>
          <PasswordStrengthModalComponent password={password} />
        </DialogContent>
      </SimpleModal>
    </GlobalPortal>
  ) : null;

/**
 * The card gives up its padding because content brings its own 16.
 */
const styles = StyleSheet.create({
  card: { maxWidth: 350, maxHeight: 200, padding: 0 },
  content: { gap: 12, padding: 16 },
  label: { paddingEnd: 40 },
  rule: Look.type.fact,
});
