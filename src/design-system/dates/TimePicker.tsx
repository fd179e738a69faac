/*
 * Shows a time as two number inputs and, in the 12-hour format, a select for the period. No time
 * is kept here: each change calls onChange with all three parts, the changed one new and the
 * others as they were, and the owner must pass them back to have them shown. Typed text passes
 * through readNumber on its way out and showNumber on its way in.
 */
import { useRef } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FormField, type FormFieldTexts } from '@/design-system/forms/FormField';
import { useScreenDimension } from '@/design-system/hooks/useScreenDimension';
import { TextInput, type TextInputHandle } from '@/design-system/inputs/TextInput';
import { HStack } from '@/design-system/layout/HStack';
import { Spacer } from '@/design-system/layout/Spacer';
import { SelectDesktop } from '@/design-system/selects/SelectDesktop';
import { SelectMobile } from '@/design-system/selects/SelectMobile';
import type { ControlSize } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface TimeOfDay {
  /**
   * NaN stands for an emptied input. Undefined would not do, because TimePicker replaces it with
   * 10.
   */
  readonly hours?: number;
  readonly minutes?: number;
  readonly period?: string;
}

interface TimePickerProps extends FormFieldTexts, TimeOfDay {
  readonly format?: 12 | 24;
  readonly onChange: (time: TimeOfDay) => void;
  readonly hasError?: boolean;
  readonly accessibilityLabel?: string;
  readonly containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The outer measures for each control size. The inputs and the select inside are given the small
 * size throughout, so only these boxes grow.
 */
const BOXES: Readonly<Record<ControlSize, { readonly field: ViewStyle; readonly select: ViewStyle }>> = {
  large: { field: { width: 60, height: 44 }, select: { width: 82, height: 44 } },
  medium: { field: { width: 58, height: 38 }, select: { width: 80, height: 38 } },
  small: { field: { width: 55, height: 32 }, select: { width: 75, height: 32 } },
};

/**
 * A larger number is cut to this while typing: 30 becomes 23.
 */
const MOST_HOURS = 23;
const MOST_MINUTES = 59;

/** Without digits there is no number: the field is being emptied. */
const readNumber = (typed: string, most: number): number =>
  Math.min(Math.max(Number.parseInt(typed, 10), 0), most);

/**
 * NaN has to become an empty string, or the input would show the word "NaN". Numbers get no
 * leading zero: 7 is shown as "7".
 */
const showNumber = (number: number | undefined): string =>
  number === undefined || Number.isNaN(number) ? '' : `${number}`;

/** Hours and minutes. The owner holds the time. */
export const TimePicker = ({
  hours = 10,
  minutes = 10,
  period = 'AM',
  format = 24,
  onChange,
  size = 'large',
  hasError = false,
  accessibilityLabel,
  containerStyle,
  ...fieldProps
}: TimePickerProps) => {
  const t = useTranslate();
  const hoursField = useRef<TextInputHandle>(null);
  const minutesField = useRef<TextInputHandle>(null);
  const { deviceType } = useScreenDimension();
  const Select = deviceType === 'mobile' ? SelectMobile : SelectDesktop;
  // Read without being taken out of fieldProps, so that FormField receives it as well.
  const { isDisabled = false } = fieldProps;
  const box = BOXES[size];
  // The translated label is also the id, so onChange receives the translated text as the period,
  // and the period prop must equal one of these labels to be shown as selected.
  const periods = [t('design-system:am'), t('design-system:pm')].map((label) => ({ id: label, label }));
  // Shared by both inputs. The const assertion keeps values such as "numeric" as literal types,
  // which the input's props need.
  const numberProps = {
    size: 'small',
    isDisabled,
    hasError,
    inputMode: 'numeric',
    keyboardType: 'numeric',
    autoComplete: 'off',
    maxLength: 2,
    showMaxLength: false,
    style: styles.number,
    wrapperStyle: box.field,
  } as const;
  // Puts the picker's name in front so that the two inputs can be told apart from those of another
  // picker: "Opening" and "Hours" give "Opening, Hours".
  const name = (label: string) => (accessibilityLabel ? `${accessibilityLabel}, ${label}` : label);

  // The double negation turns an empty label into false; React Native doesn't accept a bare string
  // outside a text element.
  return (
    <FormField {...fieldProps} size={size} style={containerStyle}>
      {!!(fieldProps.label || fieldProps.requiredLabel) && <Spacer />}
      <HStack spacing={10}>
        <TextInput
          {...numberProps}
          ref={hoursField}
          label={t('design-system:hours')}
          accessibilityLabel={name(t('design-system:hours'))}
          value={showNumber(hours)}
          onChange={(typed) => onChange({ hours: readNumber(typed, MOST_HOURS), minutes, period })}
          onKeyPress={({ nativeEvent }) => {
            // The browser moves on by itself.
            if (nativeEvent.key !== 'Tab' || Platform.OS === 'web') return;
            // Outside the browser, Tab in the hours hands the focus to the minutes here. The
            // optional calls do nothing while an input is not mounted.
            hoursField.current?.blur();
            minutesField.current?.focus();
          }}
        />
        <TextInput
          {...numberProps}
          ref={minutesField}
          label={t('design-system:minutes')}
          accessibilityLabel={name(t('design-system:minutes'))}
          value={showNumber(minutes)}
          onChange={(typed) => onChange({ hours, minutes: readNumber(typed, MOST_MINUTES), period })}
        />
        {format === 12 && (
          <View>
            <Select
              items={periods}
              selectedIds={period ? [period] : []}
              onSelectedIdsChange={([chosen]) => onChange({ hours, minutes, period: `${chosen ?? ''}` })}
              searchable={false}
              size="small"
              label={t('design-system:period')}
              accessibilityLabel={accessibilityLabel}
              state={hasError ? 'error' : 'default'}
              isDisabled={isDisabled}
              style={box.select}
            />
          </View>
        )}
      </HStack>
      {!!(
        fieldProps.helperTextLabel ||
        fieldProps.validationMessageLabel ||
        fieldProps.validationMessageType
      ) && <Spacer />}
    </FormField>
  );
};

const styles = StyleSheet.create({ number: { textAlign: 'center' } });
