/*
 * Draws a full-width button with a calendar icon in the organisation's main colour. The colour is
 * read from the store on the spot, so callers pass just the label and what a press does.
 */
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { CalendarCheckIcon } from '@/design-system/icons/general/CalendarCheckIcon';
import { useAppSelector } from '@/store/hooks';

interface CalendarButtonProps {
  readonly label: string;
  readonly onPress: () => void;
}

export const CalendarButton = ({ label, onPress }: CalendarButtonProps) => (
  <APPLabelButtonDWQ
    size="large"
    variant="primary-default"
    color={useAppSelector(getMainColor)}
    LeadingIcon={CalendarCheckIcon}
    label={label}
    onPress={onPress}
    style={{ width: '100%' }}
  />
);
