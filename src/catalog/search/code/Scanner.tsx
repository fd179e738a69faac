/*
 * Looks a typed code up while the user types and opens a dialog on what it finds. Each edit
 * restarts a short timer; when it runs out the search is dispatched, and its answer sets either
 * the found content or the error state. Closing the dialog clears all three pieces of state, which
 * leaves the page ready for the next code.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, Text, TextInput, View } from 'react-native';
import { isDrawerRoute } from '@/app/navigation/navigationService';
import { IconPanelPage } from '@/app/page/IconPanelPage';
import { getDesign } from '@/design-system/design/designSelectors';
import { TvlQrCodeIcon } from '@/design-system/icons/product/TvlQrCodeIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { type FoundContent, getContentFromCode } from './contentByCode';
import { FoundContentDialog } from './FoundContentDialog';

/**
 * In milliseconds. Four characters typed 100 apart cause one search, 550 after the first: three
 * gaps of 100 and then this pause.
 */
const PAUSE_IN_TYPING = 250;
const LONGEST_CODE = 20;
/**
 * Shared by the band and the message, so both turn the same red.
 */
const DANGER = '#c21a4c';

/** Opens what a code or a product reference stands for. */
export default function Scanner() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // The menu button is shown just when this page is a route of the drawer.
  const isFirst = isDrawerRoute({ routeName: 'Scanner', navigation });
  const { mainColor } = useAppSelector(getDesign);
  const [code, setCode] = useState('');
  const [isInvalid, setIsInvalid] = useState(false);
  // null means no dialog, be it before a search or after one without a result.
  const [found, setFound] = useState<FoundContent | null>(null);

  // Runs anew for each change of the code. The search is kept in a variable outside the timer
  // because the cleanup has to reach it, and it stays undefined until the timer fires.
  useEffect(() => {
    // Blank text starts no timer. Trimming serves this test alone: the search gets the text as
    // typed.
    if (!code.trim()) return;
    let search: { unsubscribe: () => void } | undefined;
    const timer = setTimeout(() => {
      // The old complaint goes when the new search starts, not at the first keystroke, so the band
      // does not flicker with each character.
      setIsInvalid(false);
      search = dispatch(getContentFromCode(code)).subscribe((content) => {
        // The keyboard stays up after a miss, so the user can correct the code straight away.
        if (content) Keyboard.dismiss();
        setFound(content);
        // Set from the same answer as the content, so the dialog and the error cannot both come
        // from one search.
        setIsInvalid(!content);
      });
    }, PAUSE_IN_TYPING);
    // An answer to an earlier text says nothing about this one.
    return () => {
      // Stops a search that has not started yet; the line after it drops the answer of one that
      // has.
      clearTimeout(timer);
      search?.unsubscribe();
    };
  }, [code, dispatch]);

  // Emptying the code also runs the effect's cleanup, and the blank text then starts no new
  // search, so the dialog does not open again.
  const reset = (): void => {
    setCode('');
    setIsInvalid(false);
    setFound(null);
  };
  return (
    <IconPanelPage
      Icon={TvlQrCodeIcon}
      title={t('global-user:menu-bar.header.searchByCode')}
      showMenuButton={isFirst}
    >
      <View style={styles.column}>
        <Text style={styles.question}>{t('global-user:search.searchByCodeQuestion')}</Text>
        <View style={[styles.band, { backgroundColor: isInvalid ? DANGER : mainColor }]}>
          <TextInput
            value={code}
            onChangeText={setCode}
            maxLength={LONGEST_CODE}
            autoCapitalize="characters"
            autoCorrect={false}
            placeholder={t('global-user:search.codeInputPlaceholder')}
            placeholderTextColor="#716d84"
            aria-label={t('global-user:textInput.accessibilityLabel')}
            aria-invalid={isInvalid}
            style={styles.field}
          />
        </View>
        {isInvalid && (
          <Text role="alert" style={styles.error}>
            {t('global-user:search.noResultsByCode')}
          </Text>
        )}
      </View>
      {found && <FoundContentDialog found={found} onClose={reset} />}
    </IconPanelPage>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 400, alignItems: 'center', gap: 16, padding: 24 },
  question: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: '#3b3657' },
  band: { width: '100%', maxWidth: 320, padding: 10, borderRadius: 12 },
  field: {
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 8,
    fontSize: 17,
    fontWeight: '600',
    textAlign: 'center',
    color: '#221d3d',
    backgroundColor: 'white',
  },
  error: { fontSize: 15, lineHeight: 21, textAlign: 'center', color: DANGER },
});
