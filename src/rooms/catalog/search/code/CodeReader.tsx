/*
 * Turns a code, typed or scanned, into the content or the screen it stands for. Both ways in set
 * the same state, and one effect watches it: after a short pause it looks for a screen that
 * belongs to the code, and only without one does it ask for content. What comes back either opens
 * the dialog or sets an error key, of which there is one at a time. A wrong code also colours the
 * band, and where codes can be scanned it clears itself after a while.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, Text, TextInput, View } from 'react-native';
import { tap } from 'rxjs';
import { goToUrl } from '@/common/navigation/navigationService';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { retryLost } from '@/core/store/request/retryLost';
import { getFieldTextStyle } from '@/design-system/inputs/fieldStyles';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import type { KnownKey } from '@/i18n/textKeys';
import { useTranslate } from '@/i18n/useTranslate';
import { canScanCodes } from '@/platform/codeCamera/CodeCamera';
import type { RequestFailure } from '@/platform/network/types';
import { CodeScanFrame } from './CodeScanFrame';
import { type FoundContent, getContentFromCode, getScreenOfCode } from './contentByCode';
import { FoundContentDialog } from './FoundContentDialog';

/**
 * In ms, counted anew with each change: ABC typed quickly leads to one search, for ABC, and none
 * for A or AB.
 */
const PAUSE_IN_TYPING = 250;
const LONGEST_CODE = 20;
/** The whole sentence fits on small phones. */
const smallHint = { fontSize: getFieldTextStyle('medium').fontSize };
/**
 * In ms: how long a wrong code stays to be seen before it is cleared.
 */
const TIME_TO_NOTICE = 2000;
const DANGER = Look.color.danger;
/**
 * Is compared as well as shown: isInvalid is true for this key alone, so a lost connection does
 * not count as a wrong code.
 */
const WRONG_CODE = 'global-user:search.noResultsByCode';

const getFailureKey = ({ isNetworkError }: RequestFailure): KnownKey =>
  isNetworkError ? 'global-user:connection.noInternet' : 'design-system:toast.error';

interface CodeReaderProps {
  /** Something else is in front: the camera rests. */
  readonly isCovered?: boolean;
  /** Runs when a code has led away. */
  readonly onOpened?: () => void;
}

/** Opens what a code or a product reference stands for. */
export const CodeReader = ({ isCovered = false, onOpened }: CodeReaderProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor } = useAppSelector(getDesign);
  const [code, setCode] = useState('');
  const [errorKey, setErrorKey] = useState<KnownKey>();
  const [found, setFound] = useState<FoundContent | null>(null);
  const [isTyping, setIsTyping] = useState(false);

  // Sees the latest onOpened without being a dependency of the effect, so a parent that passes a
  // new function in each render does not restart the pause.
  const openScreen = useEffectEvent((screen: string) => {
    dispatch(goToUrl(screen));
    onOpened?.();
  });
  useEffect(() => {
    let search: { unsubscribe: () => void } | undefined;
    const timer = setTimeout(() => {
      // Comes before the test for an empty code, so that emptying the field also removes the old
      // message. Spaces alone count as empty.
      setErrorKey(undefined);
      if (!code.trim()) return;
      const screen = getScreenOfCode(code);
      // A code with a screen of its own needs no request, and opens no dialog.
      if (screen) {
        openScreen(screen);
        return;
      }
      // The tap stands before retryLost and so sees a failure before it can be retried: the
      // learner reads about it meanwhile, and a later answer replaces the message.
      search = dispatch(getContentFromCode(code))
        .pipe(tap({ error: (failure) => setErrorKey(getFailureKey(failure)) }), retryLost())
        .subscribe((content) => {
          // An answer without content is a wrong code and leaves the keyboard up, so that the next
          // try can be typed at once.
          if (content) Keyboard.dismiss();
          setFound(content);
          setErrorKey(content ? undefined : WRONG_CODE);
        });
    }, PAUSE_IN_TYPING);
    // An answer to an earlier text says nothing about this one.
    return () => {
      // Before the pause is over there is only the timer to stop, afterwards only the search. This
      // also runs when the reader goes away.
      clearTimeout(timer);
      search?.unsubscribe();
    };
  }, [code, dispatch]);

  // Runs when the dialog closes. Emptying the code matters for scanning: the same code set again
  // would be no change of state, and the effect would not run for it.
  const reset = (): void => {
    setCode('');
    setErrorKey(undefined);
    setFound(null);
  };
  // A wrong code makes room for the next one.
  const isInvalid = errorKey === WRONG_CODE;
  // Somebody in the field may want to correct a wrong code, so it is not cleared under their
  // hands. Without a scanner it stays until it is edited.
  const hasWrongScan = isInvalid && !isTyping && canScanCodes;
  useEffect(() => {
    if (!hasWrongScan) return undefined;
    const timer = setTimeout(() => {
      setCode('');
      setErrorKey(undefined);
    }, TIME_TO_NOTICE);
    // Focusing the field within the two seconds makes hasWrongScan false and so cancels the
    // clearing; leaving it with the code still wrong starts the full time again.
    return () => clearTimeout(timer);
  }, [hasWrongScan]);
  // The camera rests while something covers it, while the field has the focus and while a result
  // is open, so that no scan replaces the code in the meantime.
  return (
    <>
      <View style={styles.column}>
        {canScanCodes && (
          <CodeScanFrame
            isPaused={isCovered || isTyping || Boolean(found)}
            isInvalid={isInvalid}
            onCode={setCode}
          />
        )}
        <Text style={styles.question}>{t('global-user:search.searchByCodeQuestion')}</Text>
        <View style={[styles.band, { backgroundColor: isInvalid ? DANGER : mainColor }]}>
          <TextInput
            value={code}
            onChangeText={setCode}
            onFocus={() => setIsTyping(true)}
            onBlur={() => setIsTyping(false)}
            maxLength={LONGEST_CODE}
            autoCapitalize="characters"
            autoCorrect={false}
            maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER}
            placeholder={t('global-user:search.codeInputPlaceholder')}
            placeholderTextColor={Look.color.hint}
            aria-label={t('global-user:menu-bar.header.searchByCode')}
            aria-invalid={isInvalid}
            style={[styles.field, !code && smallHint]}
          />
        </View>
        {errorKey && (
          <Text role="alert" style={styles.error}>
            {t(errorKey)}
          </Text>
        )}
      </View>
      {found && <FoundContentDialog found={found} onClose={reset} onOpened={onOpened} />}
    </>
  );
};

/**
 * The band has no colour here, as it follows the design's main colour or the error.
 */
const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 400, alignItems: 'center', gap: 16, padding: 24 },
  question: { ...Look.type.text, textAlign: 'center', color: Look.color.text },
  band: { width: '100%', maxWidth: 320, padding: 10, borderRadius: Look.corner.field },
  field: {
    height: 44,
    paddingHorizontal: 16,
    borderRadius: Look.corner.chip,
    fontFamily: Look.type.text.fontFamily,
    fontSize: Look.type.text.fontSize,
    fontWeight: '600',
    textAlign: 'center',
    color: Look.color.text,
    backgroundColor: 'white',
  },
  error: { ...Look.type.text, textAlign: 'center', color: DANGER },
});
