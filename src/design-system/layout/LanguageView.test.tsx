/*
 * Renders three views, one without a text and one each with an English and an Arabic one, then
 * switches the language. The texts begin with "1. ", so their first letter decides, not their
 * first character.
 */
import { act, render, screen } from '@testing-library/react';
import { setLanguage } from '@/i18n/translator';
import { LanguageView } from './LanguageView';

it('turns with the language while it is shown, and keeps the words of a text in their order', () => {
  render(
    <>
      <LanguageView testID="view" />
      <LanguageView testID="english" text="1. First, listen" />
      <LanguageView testID="arabic" text="1. استمع أولًا" />
    </>,
  );
  const getDirections = () => ['view', 'english', 'arabic'].map((id) => screen.getByTestId(id).dir);
  expect(getDirections()).toEqual(['ltr', 'ltr', 'rtl']);
  act(() => setLanguage('ar'));
  expect(getDirections()).toEqual(['rtl', 'ltr', 'rtl']);
});
