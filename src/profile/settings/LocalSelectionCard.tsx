/*
 * Lets the user change the language of the contents and, while a fallback is in use, that of the
 * interface. Both choices become observables that tellOutcome subscribes to, which is what starts
 * them and reports how they end. Changing the contents' language also empties the cache and
 * fetches everything again, whereas changing the interface's runs its own action alone.
 */
import { StyleSheet, Text } from 'react-native';
import { type Observable, switchMap, timer } from 'rxjs';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { changeInterfaceLocale, changePreferedLocale } from '@/i18n/localeActions';
import { getAllowedLocales } from '@/i18n/localeNames';
import { getInterfaceLocale, getPreferedLocale, isUsingFallbackLocale } from '@/i18n/localeSelectors';
import { translate } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { fetchAll } from '@/learner-api/fetchAll';
import { invalidateCache } from '@/learner-api/invalidateCache';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { getSortedLangCodes } from '@/store/helpers/contentLanguages';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LanguageChooser } from './LanguageChooser';
import { SettingsCard } from './SettingsCard';

/** Leaves the screens a moment to draw themselves in the new language. */
const SETTLING_MS = 10;

/**
 * Success is told on completion, not on each value, so a change that emits several times gives one
 * toast. The text is looked up at that moment with translate, since a hook cannot be called from a
 * callback.
 */
const tellOutcome = (change: Observable<unknown>): void => {
  change.subscribe({
    complete: () =>
      defaultSuccessToast({ text: translate('global-user:lesson.startPage.langChangeSuccess') }),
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

  // Runs in steps: the preference is changed, its value starts the short wait, and the end of the
  // wait starts the refetch. The success toast therefore waits for fetchAll to complete as well,
  // and an error in any of the steps ends in the one error toast.
  const changeLanguage = (code: string): void =>
    tellOutcome(
      dispatch(changePreferedLocale(code)).pipe(
        switchMap(() => timer(SETTLING_MS)),
        switchMap(() => {
          // Must come before fetchAll, so that the refetch does not meet answers cached for the
          // former language.
          dispatch(invalidateCache());
          return dispatch(fetchAll());
        }),
      ),
    );

  return (
    <SettingsCard title={t('global-user:lang')}>
      <LanguageChooser
        languages={getSortedLangCodes('name', 'name')}
        locale={preferedLocale}
        onConfirm={changeLanguage}
      />
      {isFallback && (
        <>
          <Text style={styles.text}>{t('global-user:localeNotAvailableInInterface')}</Text>
          <Text style={styles.text}>{t('global-user:fallbackLocale', { interfaceLocale })}</Text>
          <LanguageChooser
            languages={getAllowedLocales()}
            locale={interfaceLocale}
            onConfirm={(code) => tellOutcome(dispatch(changeInterfaceLocale(code)))}
          />
        </>
      )}
    </SettingsCard>
  );
};

const styles = StyleSheet.create({ text: { fontSize: 14, lineHeight: 20, color: '#535068' } });
