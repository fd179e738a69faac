import { useRef, useState } from 'react';
import type { FormErrors, FormValues } from './fieldRules';
import { useFormDraft } from './useFormDraft';

const NO_ERRORS: FormErrors = {};

export type SubmitForm = (values: FormValues, setSubmitting: (isSubmitting: boolean) => void) => void;

interface FormOptions {
  /** Where the form starts. Later values are not followed. */
  readonly initialValues: FormValues;
  readonly validate?: (values: FormValues) => FormErrors;
  readonly onSubmit: SubmitForm;
  readonly draftKey?: string;
}

export const useFormState = ({ initialValues, validate, onSubmit, draftKey }: FormOptions) => {
  const { draft, keepDraft, flush } = useFormDraft(draftKey);
  const [values, setValues] = useState<FormValues>(() => ({ ...initialValues, ...draft }));
  const [errors, setErrors] = useState(NO_ERRORS);
  const [isSubmitting, setIsSubmitting] = useState(false);
  // Two events may come before the next drawing.
  const latest = useRef(values);

  const check = (): FormErrors => {
    const found = validate?.(latest.current) ?? NO_ERRORS;
    setErrors(found);
    return found;
  };

  const change = (name: string, value: unknown, shouldValidate = true): void => {
    latest.current = { ...latest.current, [name]: value };
    setValues(latest.current);
    keepDraft(latest.current);
    if (shouldValidate) check();
  };

  const submit = (): void => {
    if (Object.keys(check()).length) return;
    // The owner forgets the draft when the values have arrived: nothing may write it after that.
    flush();
    setIsSubmitting(true);
    onSubmit(latest.current, setIsSubmitting);
  };

  return { values, errors, isSubmitting, change, check, submit };
};
