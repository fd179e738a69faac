/*
 * Shows the design system's alerts, messages, boxes, toasts and tooltips in their variants, mostly
 * by mapping constant lists to components. The samples are inert, since their callbacks do
 * nothing. Two rows are live: one button sends a real toast through showToast, and the tooltips
 * follow a state held here, which lets at most one be visible.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Alert } from '@/design-system/messages/Alert';
import { Message, Severity } from '@/design-system/messages/Message';
import { ErrorBox, MessageBox } from '@/design-system/messages/MessageBox';
import {
  MessageToastError,
  MessageToastSuccess,
  MessageToastWarning,
} from '@/design-system/messages/MessageToast';
import { Toast } from '@/design-system/toasts/Toast';
import { showToast, type ToastType } from '@/design-system/toasts/toasts';
import { Tooltip } from '@/design-system/tooltip/Tooltip';
import { CatalogueRow, CatalogueSection, type SectionProps } from '@/shell/catalogue/CatalogueSection';

/**
 * Kept apart from the toast types because the last names differ: alerts take 'danger' where toasts
 * take 'error'.
 */
const TONES = ['neutral', 'info', 'success', 'warning', 'danger'] as const;
/**
 * The annotation makes the compiler refuse a name that is no ToastType, but it doesn't demand
 * completeness: a type added there has to be added here by hand.
 */
const TOASTS: readonly ToastType[] = ['neutral', 'info', 'success', 'warning', 'error'];
/**
 * The literal types give the state below its type, so it can hold only one of these four or
 * undefined.
 */
const SIDES = ['top', 'bottom', 'left', 'right'] as const;
/**
 * Each sample starts from 300 along the row's main axis and grows into the room that is left.
 */
const COLUMN = { flexGrow: 1, flexBasis: 300 } as const;
/**
 * Stands in for close and press handlers, so a sample stays on the page when somebody closes it.
 */
const nothing = () => {};

/**
 * The messages come from the entries of Severity itself, so a severity added there shows up here,
 * while alerts and toasts follow the lists above. Only the 'error' toast has an action, and only
 * the 'neutral' alert is medium.
 */
export const NoticesSection = ({ color }: SectionProps) => {
  // Undefined means that no tooltip is visible. Pressing 'top' shows that one, pressing 'left'
  // then moves to the left one, and pressing 'left' again sets undefined and hides it.
  const [side, setSide] = useState<(typeof SIDES)[number]>();
  return (
    <CatalogueSection title="Notices">
      <CatalogueRow title="Alerts">
        {TONES.map((type) => (
          <View key={type} style={COLUMN}>
            <Alert type={type} size={type === 'neutral' ? 'medium' : 'small'} label={`What is ${type}`} />
          </View>
        ))}
      </CatalogueRow>
      <CatalogueRow title="Messages">
        {Object.entries(Severity).map(([name, severity]) => (
          <Message key={name} severity={severity}>
            {name.toLowerCase()}
          </Message>
        ))}
      </CatalogueRow>
      <CatalogueRow title="Boxes">
        <View style={COLUMN}>
          <MessageBox title="This lesson is locked" description="Finish the one before it first." />
        </View>
        <View style={COLUMN}>
          <ErrorBox title="This lesson is over" description="It ended yesterday." />
        </View>
      </CatalogueRow>
      <CatalogueRow title="One line">
        <MessageToastSuccess title="Sent" description="Your answer is safe." onClose={nothing} />
        <MessageToastWarning title="No line" description="It goes out later." onClose={nothing} />
        <MessageToastError title="Refused" description="Sign in again." onClose={nothing} />
      </CatalogueRow>
      <CatalogueRow title="Toasts">
        {TOASTS.map((type) => (
          <View key={type} style={COLUMN}>
            <Toast
              type={type}
              title={type}
              text="Three answers wait for a line"
              hasAction={type === 'error'}
              actionLabel="Retry"
              onPress={nothing}
              onClose={nothing}
            />
          </View>
        ))}
        <APPLabelButtonDWQ
          variant="secondary-default"
          size="medium"
          color={color}
          label="Show a toast"
          onPress={() => showToast({ type: 'success', text: 'Saved' })}
        />
      </CatalogueRow>
      <CatalogueRow title="Tooltips">
        {SIDES.map((position) => (
          <Tooltip
            key={position}
            isVisible={side === position}
            position={position}
            variant={position === 'top' ? 'primary' : 'secondary'}
            content={`At the ${position}`}
          >
            <APPLabelButtonDWQ
              variant="ghost-default"
              size="medium"
              color={color}
              label={position}
              onPress={() => setSide(side === position ? undefined : position)}
            />
          </Tooltip>
        ))}
      </CatalogueRow>
    </CatalogueSection>
  );
};
