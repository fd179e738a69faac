import { useRef, useState } from 'react';
import { type Changes, findChanges, takeVersion } from '@/core/model/uniting/changes';
import { isSame } from '@/core/model/uniting/isSame';
import { useAppDispatch } from '@/core/store/hooks';
import type { FormErrors, FormValues } from './fieldRules';
import { keepFormDraft, useFormDraft } from './useFormDraft';

const NO_ERRORS: FormErrors = {};

export type SubmitForm = (
  values: FormValues,
  setSubmitting: (isSubmitting: boolean) => void,
  edit: {
    /** What the user touched. */
    readonly changes: Changes;
    /** Somebody else changed the same: the user is asked which one counts, on top of the newest record. */
    readonly askWhich: (newest: FormValues) => void;
  },
) => void;

interface FormOptions {
  /** Where the form starts. Later values are not followed. */
  readonly initialValues: FormValues;
  readonly isNew?: boolean;
  readonly validate?: (values: FormValues) => FormErrors;
  readonly onSubmit: SubmitForm;
  readonly draftKey?: string;
}

export const useFormState = ({ initialValues, isNew, validate, onSubmit, draftKey }: FormOptions) => {
  const dispatch = useAppDispatch();
  const [record, setRecord] = useState(initialValues);
  const { firstValues, keepDraft, flush } = useFormDraft({ draftKey, record, isNew });
  const [values, setValues] = useState(firstValues);
  const [isBroughtBack, setIsBroughtBack] = useState(() => !isSame(initialValues, firstValues));
  const [newest, setNewest] = useState<FormValues>();
  const [errors, setErrors] = useState(NO_ERRORS);
  const [isSubmitting, setIsSubmitting] = useState(false);
  // Two events may come before the next drawing.
  const latest = useRef(values);

  const check = (): FormErrors => {
    const found = validate?.(latest.current) ?? NO_ERRORS;
    setErrors(found);
    return found;
  };
  const show = (next: FormValues): void => {
    latest.current = next;
    setValues(next);
  };

  const change = (name: string, value: unknown, shouldValidate = true): void => {
    show({ ...latest.current, [name]: value });
    keepDraft(latest.current);
    if (shouldValidate) check();
  };

  /** Back to the record. */
  const drop = (): void => {
    show(record);
    setErrors(NO_ERRORS);
    setIsBroughtBack(false);
    if (draftKey) dispatch(keepFormDraft(draftKey));
  };

  /** Without a version the question comes again with the next sending. */
  const choose = (version?: 'mine' | 'theirs'): void => {
    setNewest(undefined);
    if (!newest || !version) return;
    const changes = findChanges(record, latest.current);
    setRecord(newest);
    show(takeVersion(version, newest, changes));
    keepDraft(latest.current, newest);
  };

  const submit = (): void => {
    if (Object.keys(check()).length) return;
    // The owner forgets the draft when the values have arrived: nothing may write it after that.
    flush();
    setIsSubmitting(true);
    onSubmit(latest.current, setIsSubmitting, {
      changes: findChanges(record, latest.current),
      askWhich: (found) => {
        setIsSubmitting(false);
        setNewest(found);
      },
    });
  };

  return {
    values,
    errors,
    isSubmitting,
    isBroughtBack,
    mustChoose: newest !== undefined,
    change,
    check,
    submit,
    drop,
    choose,
  };
};
