/*
 * Draws a full-width button with a calendar icon in the main colour of the design, and leaves its
 * label and its action to the caller.
 */
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { CalendarCheckIcon } from '@/design-system/icons/general/CalendarCheckIcon';

interface CalendarButtonProps {
  readonly label: string;
  readonly onPress: () => void;
}

/**
 * The colour hook stands among the props, yet it runs unconditionally on each render, as hooks
 * must.
 */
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
