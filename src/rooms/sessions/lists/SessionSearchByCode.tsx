/*
 * Looks up a session by its code and navigates into it. Joining copies the code into
 * `searchedCode`, which makes the effect send the request; setting it back to undefined ends the
 * search, whether an answer came or it was called off. The typed text belongs to the parent, while
 * the error and the running search live here. Desktop gets a titled card with a labelled button,
 * other layouts a bar with icon buttons.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { goToLessonSession } from '@/common/navigation/lesson/routeActions';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ArrowRightIcon } from '@/design-system/icons/general/ArrowRightIcon';
import { TvlQrCodeIcon } from '@/design-system/icons/product/TvlQrCodeIcon';
import { getFieldTextStyle } from '@/design-system/inputs/fieldStyles';
import { TextInput } from '@/design-system/inputs/TextInput';
import { Look } from '@/design-system/tokens/look';
import type { KnownKey } from '@/i18n/textKeys';
import { useTranslate } from '@/i18n/useTranslate';
import { canScanCodes } from '@/platform/codeCamera/CodeCamera';
import type { RequestFailure } from '@/platform/network/types';
import { getSessionFromCode } from '@/rooms/catalog/search/code/contentByCode';

/**
 * Counted in characters without the spaces around the code.
 */
const SHORTEST_CODE = 6;
const WRONG_CODE = 'global-user:live.wrongCode';

/**
 * A network error is tested first, so the status counts only when there was none. A 404 gets the
 * same text as an answer that holds no session, a 403 has its own, and other failures share a
 * general one.
 */
const getErrorKey = ({ status, isNetworkError }: RequestFailure): KnownKey => {
  if (isNetworkError) return 'global-user:connection.noInternet';
  if (status === 404) return WRONG_CODE;
  return status === 403 ? 'global-user:live.userHasNoAccess' : 'design-system:toast.error';
};

interface SessionSearchByCodeProps {
  /** Kept by the page, on which the field moves when the window changes its width. */
  readonly code: string;
  readonly onCodeChange: (code: string) => void;
}

/** Into a session with the code that its presenter shows. */
export const SessionSearchByCode = ({ code, onCodeChange }: SessionSearchByCodeProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isCard = useAppSelector(isDesktop);
  const [errorKey, setErrorKey] = useState<KnownKey>();
  // Undefined while no search runs. It holds the code and not just a flag, so the effect sends
  // exactly what was submitted, and `isSearching` is derived from it and cannot disagree.
  const [searchedCode, setSearchedCode] = useState<string>();
  const isSearching = searchedCode !== undefined;
  const isFocused = useIsFocused();

  useEffect(() => {
    if (searchedCode === undefined) return undefined;
    const search = dispatch(getSessionFromCode(searchedCode)).subscribe({
      next: (found) => {
        // Needed in both outcomes: while this is set the button keeps loading and `join` refuses
        // to start again.
        setSearchedCode(undefined);
        if (found) dispatch(goToLessonSession({ ...found, forceRegister: true, soloMode: true }));
        else setErrorKey(WRONG_CODE);
      },
      error: (failure: RequestFailure) => {
        setSearchedCode(undefined);
        setErrorKey(getErrorKey(failure));
      },
    });
    // Runs when `searchedCode` changes and when the component unmounts. The answer to an abandoned
    // search then neither navigates nor shows an error.
    return () => search.unsubscribe();
  }, [searchedCode, dispatch]);
  // Whoever has gone on meanwhile, or types another code, is not taken into this session.
  if (isSearching && !isFocused) setSearchedCode(undefined);

  // For " 12345 " the trimmed length is 5, below 6, so the button stays disabled.
  const isDisabled = code.trim().length < SHORTEST_CODE;
  // The keyboard's submit key calls this too and knows nothing of the button's disabled or loading
  // state, so both are checked here.
  const join = (): void => {
    if (isDisabled || isSearching) return;
    Keyboard.dismiss();
    // Starts the effect. The same code can be tried again after a failure, because the value went
    // back to undefined in between and so changes once more.
    setSearchedCode(code);
  };
  return (
    <View style={isCard ? styles.card : styles.bar}>
      {isCard && (
        <Text role="heading" aria-level={2} style={styles.title}>
          {t('global-user:live.joinTitle')}
        </Text>
      )}
      <View style={!isCard && styles.row}>
        {!isCard && canScanCodes && (
          <APPIconButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            Icon={TvlQrCodeIcon}
            accessibilityLabel={t('global-user:live.scanCode')}
            onPress={() => {
              Keyboard.dismiss();
              // Closing hides the same portal that the next line shows.
              const onClose = () => dispatch(hidePortal(PORTALS.SCAN_MODAL));
              dispatch(showPortal(PORTALS.SCAN_MODAL, { onClose }));
            }}
          />
        )}
        <TextInput
          size="large"
          value={code}
          placeholder={t('global-user:live.enterCode')}
          accessibilityLabel={t('global-user:live.enterCode')}
          autoComplete="off"
          autoCorrect={false}
          hasError={Boolean(errorKey)}
          validationMessageLabel={errorKey && t(errorKey)}
          validationMessageType="error"
          onChange={(text) => {
            onCodeChange(text);
            // The message was about the previous text, so it goes with the first edit.
            setErrorKey(undefined);
            // An edit also calls off a running search: the effect's cleanup unsubscribes from it.
            setSearchedCode(undefined);
          }}
          onSubmitEditing={join}
          // The hint fits on small phones.
          style={!code && { fontSize: getFieldTextStyle('medium').fontSize }}
          containerStyle={!isCard && styles.field}
        />
        {!isCard && (
          <APPIconButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            Icon={ArrowRightIcon}
            accessibilityLabel={t('global-user:live.join')}
            isDisabled={isDisabled}
            isLoading={isSearching}
            onPress={join}
          />
        )}
      </View>
      {isCard && (
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t('global-user:live.join')}
          isDisabled={isDisabled}
          isLoading={isSearching}
          onPress={join}
          style={styles.wide}
        />
      )}
    </View>
  );
};

/**
 * `flex-start` keeps the buttons level with the top of the row when the field grows taller than
 * they are, as an error text may make it.
 */
const styles = StyleSheet.create({
  card: { gap: 16, padding: 20, borderRadius: Look.corner.card, backgroundColor: 'white' },
  bar: { paddingHorizontal: 16, paddingVertical: 10, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  field: { flex: 1 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  wide: { width: '100%' },
});
