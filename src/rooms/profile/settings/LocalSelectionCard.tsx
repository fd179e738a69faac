/*
 * Lets the reader choose the language of the contents and, while the interface runs on a fallback,
 * the language of the interface too. Both choices end in the same success or error toast. Changing
 * the content language also empties the cache and fetches everything again, whereas changing the
 * interface language only dispatches its own action.
 */
import { StyleSheet, Text } from 'react-native';
import { type Observable, switchMap, timer } from 'rxjs';
import { LanguageChooser } from '@/common/page/choosers/LanguageChooser';
import { changeInterfaceLocale, changePreferedLocale } from '@/core/language/localeActions';
import {
  getInterfaceLocale,
  getPreferedLocale,
  isUsingFallbackLocale,
} from '@/core/language/localeSelectors';
import { fetchAll } from '@/core/learner-api/fetchAll';
import { invalidateCache } from '@/core/learner-api/invalidateCache';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { getSortedLangCodes } from '@/i18n/contentLanguages';
import { getNamedLocales } from '@/i18n/localeNames';
import { translate } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { SettingsCard } from './SettingsCard';

/** Leaves the screens a moment to draw themselves in the new language. */
const SETTLING_MS = 10;

/**
 * Subscribing is what sets the piped steps going. Success is told on completion, not on a value,
 * so for the content language it waits until the reload has ended. The text comes from `translate`
 * at that moment; the `t` of an earlier render could still speak the old language.
 */
const tellOutcome = (change: Observable<unknown>): void => {
  change.subscribe({
    complete: () =>
      defaultSuccessToast({ text: translate('global-user:lesson.startPage.langChangeSuccess') }),
    // The toast carries no details, so the failure itself goes to crash reporting.
    error: (failure) => {
      captureException(failure);
      defaultErrorToast();
    },
  });
};

/** The language of the contents and, where the interface does not speak it, one for the interface. */
export const LocalSelectionCard = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const preferedLocale = useAppSelector(getPreferedLocale);
  const interfaceLocale = useAppSelector(getInterfaceLocale);
  const isFallback = useAppSelector(isUsingFallbackLocale);

  // The steps run one after the other: store the language, wait 10 ms, then reload. Each step
  // starts on a value from the one before, so `changePreferedLocale` has to emit for the reload to
  // happen. An error in any step skips the rest and ends in the error toast.
  const changeLanguage = (code: string): void =>
    tellOutcome(
      dispatch(changePreferedLocale(code)).pipe(
        switchMap(() => timer(SETTLING_MS)),
        switchMap(() => {
          // Must come before the fetch, so that contents cached in the former language are not
          // taken as still valid.
          dispatch(invalidateCache());
          return dispatch(fetchAll());
        }),
      ),
    );

  return (
    <SettingsCard title={t('global-user:lang')}>
      <LanguageChooser languages={getSortedLangCodes()} locale={preferedLocale} onConfirm={changeLanguage} />
      {isFallback && (
        <>
          <Text style={styles.text}>{t('global-user:localeNotAvailableInInterface')}</Text>
          <Text style={styles.text}>{t('global-user:fallbackLocale', { interfaceLocale })}</Text>
          <LanguageChooser
            languages={getNamedLocales()}
            locale={interfaceLocale}
            onConfirm={(code) => tellOutcome(dispatch(changeInterfaceLocale(code)))}
          />
        </>
      )}
    </SettingsCard>
  );
};

const styles = StyleSheet.create({ text: { ...Look.type.hint, color: Look.color.hint } });
