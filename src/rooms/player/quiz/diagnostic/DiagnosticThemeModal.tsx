/*
 * Shows a theme's name and description in a dialog with a close button. It has no open state of
 * its own: isVisible is fixed, so the dialog is up for as long as the parent renders it.
 */
import { StyleSheet, Text } from 'react-native';
import type { Design } from '@/core/model/records/organisation';
import { AppButton } from '@/design-system/earlier/buttons';
import { colors } from '@/design-system/earlier/tokens';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { Theme } from './diagnosticFigures';

interface DiagnosticThemeModalProps {
  readonly theme: Theme;
  readonly design: Design;
  /**
   * Called by the modal's own onClose and by the close button alike. The parent has to stop
   * rendering the component in response, or the dialog stays on screen.
   */
  readonly onOverlayPress: () => void;
}

/** What a theme is about. */
export const DiagnosticThemeModal = ({ theme, design, onOverlayPress }: DiagnosticThemeModalProps) => {
  const t = useTranslate();
  return (
    <AppModal isVisible onClose={onOverlayPress} style={styles.surface}>
      <DialogContent style={styles.content}>
        <Text role="heading" style={[styles.title, { color: design.mainColor }]}>
          {theme.name}
        </Text>
        {theme.description ? <Text style={styles.description}>{theme.description}</Text> : null}
        <AppButton size="medium" color={colors.neutral.$60} onPress={onOverlayPress}>
          {t('global-user:close')}
        </AppButton>
      </DialogContent>
    </AppModal>
  );
};

/**
 * The description is left out when it is empty, and the gap of the content then leaves no hole for
 * it.
 */
const styles = StyleSheet.create({
  surface: { maxWidth: 400 },
  content: { padding: 24, gap: 16 },
  title: { textAlign: 'center', ...Look.type.title, fontWeight: 'bold' },
  description: { textAlign: 'center', ...Look.type.hint, color: 'black' },
});
