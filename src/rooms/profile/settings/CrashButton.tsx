import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { captureException } from '@/platform/crashReporting/crashReporting';

/** Support can see whether reports arrive. It speaks to the makers alone, in their language. */
export const CrashButton = () => (
  <APPLabelButtonDWQ
    size="large"
    variant="ghost-danger"
    label="Trigger Crash"
    onPress={() => captureException(new Error('Manually triggered crash'))}
  />
);
