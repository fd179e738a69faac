/*
 * Shows a form of country, first name, last name and birth date, and looks up the login that
 * matches them. Each field writes its part into one state object, and the search button stays
 * disabled until every part holds something besides spaces. A press sends the search through the
 * store: a login that comes back goes to tellHost without its added domain, an answer without one
 * shows the not-found line, and a thrown error ends in a toast.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import { getWebAppUrl } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { fallbackDesign } from '@/core/context/design/fallbackDesign';
import { CLIENT_LOGIN_DOMAIN } from '@/core/model/user/names';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { palette } from '@/design-system/earlier/palette';
import { colors } from '@/design-system/earlier/tokens';
import { InlineSimpleSelect } from '@/design-system/selects/inline/InlineSimpleSelect';
import { LabelledTextInput } from '@/design-system/selects/inline/LabelledTextInput';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { answerOf } from '@/rooms/auth/answerOf';
import { BirthDateField } from '@/rooms/auth/birth-date/BirthDateField';
import { fieldStyles, getFieldLook } from '@/rooms/auth/fieldStyles';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { useTask } from '@/rooms/auth/useTask';
import { COUNTRY_OPTIONS } from './countries';
import { tellHost } from './hostMessage';
import { retrieveUserLoginFromExtData } from './recoveryRequests';

/**
 * Its keys double as the list of required parts, because completeness is judged over all values of
 * the state that starts from it. A key added here holds the button back until it's filled in.
 */
const EMPTY = { firstName: '', lastName: '', birthdate: '', countryCode: '' };

/** People know the identifier alone: the domain was put behind it for accounts without an e-mail address. */
const withoutMadeUpDomain = (login: string): string =>
  login.endsWith(`@${CLIENT_LOGIN_DOMAIN}`) ? login.slice(0, login.lastIndexOf('@')) : login;

/** Finds a forgotten identifier by what the organisation knows of its people, for the page that holds this one. */
export default function RecoverIdentifierPage() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const webAppUrl = useAppSelector(getWebAppUrl);
  const mainColor = useAppSelector(getDesign).mainColor ?? fallbackDesign.mainColor;
  const [person, setPerson] = useState(EMPTY);
  const [isNotFound, setIsNotFound] = useState(false);
  const [isSearching, run] = useTask();
  // The trim serves this check alone; the values are sent as they were typed.
  const isComplete = Object.values(person).every((value) => value.trim());

  // Merges into the latest state and not into the one of this render, so two changes made before
  // the next render both survive.
  const change = (part: Partial<typeof EMPTY>): void => setPerson((current) => ({ ...current, ...part }));

  const search = async (): Promise<void> => {
    // Cleared before the request, so that the message of an earlier miss doesn't stand there while
    // a new search runs or after it has succeeded.
    setIsNotFound(false);
    // A bare date is parsed as midnight in UTC, so 1990-05-17 becomes 1990-05-17T00:00:00.000Z
    // whatever the time zone of the device. A date that can't be parsed makes toISOString throw,
    // which rejects this function and ends in the toast of the button's catch.
    const birthdate = new Date(person.birthdate).toISOString();
    const answer = await answerOf(dispatch(retrieveUserLoginFromExtData({ ...person, birthdate })));
    // Wrapping and flattening gives tellHost a flat array whether the selector yields nothing, one
    // address or several: undefined becomes an empty array.
    if (answer?.login) tellHost(withoutMadeUpDomain(answer.login), [webAppUrl ?? []].flat());
    else setIsNotFound(true);
  };

  // Called as a function and not used as a component: a component type created in here would be
  // new at each render, and its input would be mounted again and lose the focus with every letter
  // typed.
  const renderName = (key: 'firstName' | 'lastName') => (
    <LabelledTextInput
      {...getFieldLook(mainColor)}
      label={t(`global-user:recovery.${key}.label`)}
      labelStyle={fieldStyles.label}
      placeholder={t(`global-user:recovery.${key}.placeholder`)}
      autoCapitalize="words"
      autoComplete={key === 'firstName' ? 'given-name' : 'family-name'}
      value={person[key]}
      onChange={(text) => change({ [key]: text })}
    />
  );

  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.page}
      contentContainerStyle={styles.column}
    >
      <InlineSimpleSelect
        options={COUNTRY_OPTIONS}
        selectedOptionValue={person.countryCode}
        onSelect={(countryCode) => change({ countryCode: String(countryCode) })}
        placeholder={t('global-user:recovery.countryCode.placeholder')}
        fill={mainColor}
        containerStyle={styles.raised}
        selectBarStyle={styles.country}
        selectPlaceholderStyle={[fieldStyles.field, !person.countryCode && styles.placeholder]}
      />
      {renderName('firstName')}
      {renderName('lastName')}
      <BirthDateField
        label={t('global-user:recovery.birthdate.label')}
        value={person.birthdate}
        onChange={(birthdate) => change({ birthdate })}
        mainColor={mainColor}
      />
      <LoginButton
        label={t('global-user:login.recoverMyId')}
        mainColor={mainColor}
        isDisabled={!isComplete}
        isLoading={isSearching}
        onPress={() => run(() => search().catch(() => defaultErrorToast()))}
      />
      <View aria-live="polite">
        {isNotFound && (
          <Body type="bold-2" style={styles.notFound}>
            {t('global-user:recovery.notFound')}
          </Body>
        )}
      </View>
    </KeyboardScrollView>
  );
}

/**
 * `raised` lifts the country select above the fields after it, which would otherwise be drawn over
 * it wherever they overlap.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  column: { width: '90%', maxWidth: 800, alignSelf: 'center', gap: 20, paddingVertical: 32 },
  raised: { zIndex: 1 },
  country: { height: 48, paddingHorizontal: 0, paddingEnd: 14 },
  placeholder: { color: colors.neutral.$60 },
  notFound: { textAlign: 'center', color: palette.dangerousRed500 },
});
