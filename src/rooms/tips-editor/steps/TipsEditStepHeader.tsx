/*
 * Draws the top of a step in the tip editor: the way back, the kind of tip, the place among the
 * steps and the upload line. Its place comes from getStepPlace, as in the footer, so both agree on
 * what comes next. Where a step has no footer, the button to the next step stands here instead.
 * Going back may change the step, pop the page, ask through QuitModal or close the editor,
 * depending on the step, the tip and how the page was opened.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { goBack } from '@/common/navigation/navigationService';
import { closeTipsEdition } from '@/common/navigation/navigationThunks';
import { BackButton } from '@/common/page/BackButton';
import { HeaderBar } from '@/common/page/HeaderBar';
import { getMainColor } from '@/core/context/design/designSelectors';
import { headerHeight } from '@/core/context/screenSizes';
import { isMilestoneTips } from '@/core/model/tip/getters';
import { hasOpenChanges } from '@/core/model/tip/marks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { focusView } from '@/design-system/accessibility/screenReader';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useHardwareBack } from '../film/useHardwareBack';
import { useEditedTip } from '../stack/editionContext';
import { type EditStep, getStepPlace } from './editSteps';
import { QuitModal } from './QuitModal';
import { TipsUploadProgressLine } from './TipsUploadProgressLine';

interface TipsEditStepHeaderProps {
  readonly steps: readonly EditStep[];
  readonly stepName: string | undefined;
  readonly onStepPress: (stepName: string) => void;
  /** Other steps of the same tip lie below. */
  readonly isOpenedFromSteps?: boolean;
}

/**
 * Maps a tipsType to the last part of its title key. Types not listed here, and a tip without a
 * type, get 'video'.
 */
const TITLES: Readonly<Record<string, string>> = { information: 'information', question: 'question' };

/** Which kind of tip, which step of it, and the way back. */
export const TipsEditStepHeader = ({
  steps,
  stepName,
  onStepPress,
  isOpenedFromSteps,
}: TipsEditStepHeaderProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const tip = useEditedTip();
  const [isQuitting, setIsQuitting] = useState(false);
  const { index, step, next } = getStepPlace(steps, stepName);
  // Holds the next step itself, not true, so the button below can read next.stepName without
  // another check. It is falsy on the last step and on steps that have a footer.
  const isNextHere = step?.hasNoFooter && next;

  // The order of the cases matters. From index 2 of three steps it goes to the first step, not to
  // index 1. At index 0 a page opened from other steps, or a milestone tip, is simply popped
  // without a question. Otherwise open changes bring up the modal, with the keyboard dismissed
  // first, and a tip without them closes the editor directly.
  const back = (): void => {
    const first = steps[0];
    if (index > 0 && first) onStepPress(first.stepName);
    else if (isOpenedFromSteps || isMilestoneTips(tip)) goBack();
    else if (hasOpenChanges(tip)) {
      Keyboard.dismiss();
      setIsQuitting(true);
    } else dispatch(closeTipsEdition());
  };
  // The device's back button takes the same path as the arrow, so open changes lead to the same
  // question.
  useHardwareBack(back);

  // "Continue" has become "Publish": whoever hears the page begins at its new step, not on that button.
  const titles = useRef<ViewInstance>(null);
  // Remembers the step last shown. It starts with the current one, so the effect leaves the focus
  // alone on the first render and moves it only when stepName really changes.
  const shownStep = useRef(stepName);
  useEffect(() => {
    if (stepName === shownStep.current) return;
    shownStep.current = stepName;
    focusView(titles.current);
  }, [stepName]);
  return (
    <View style={styles.header}>
      <HeaderBar style={styles.bar}>
        <BackButton
          onPress={back}
          label={t('global-user:back')}
          color={mainColor}
          style={[styles.back, isNextHere && styles.wide]}
        />
        <View ref={titles} style={styles.titles}>
          <Text role="heading" numberOfLines={2} style={[styles.title, { color: mainColor }]}>
            {t(`global-user:tipsEdit.tipsTypes.${TITLES[tip.tipsType ?? ''] ?? 'video'}`)}
          </Text>
          {steps.length > 1 && (
            <Text style={styles.steps}>
              {t('global-user:tipsEdit.stepIndicator', { currentStep: index + 1, totalSteps: steps.length })}
            </Text>
          )}
        </View>
        <View style={[styles.side, isNextHere && styles.wide]}>
          {isNextHere && (
            <APPLabelButtonDWQ
              variant="ghost-default"
              size="medium"
              color={mainColor}
              label={t('global-user:next')}
              isDisabled={!step.validator(tip)}
              onPress={() => onStepPress(next.stepName)}
            />
          )}
        </View>
      </HeaderBar>
      <TipsUploadProgressLine tip={tip} />
      {isQuitting && <QuitModal tip={tip} onClose={() => setIsQuitting(false)} />}
    </View>
  );
};

/**
 * Both sides of the bar have equal widths, 56 or 84 when the next button needs room, which keeps
 * the titles in the middle. Widen one and the other must follow.
 */
const styles = StyleSheet.create({
  header: { zIndex: 1 },
  // As high as large letters need.
  bar: { height: 'auto', minHeight: headerHeight },
  // Under the arrows of all other pages.
  back: { width: 56, alignSelf: 'stretch', justifyContent: 'flex-start', paddingStart: 19 },
  titles: { flex: 1, alignItems: 'center' },
  title: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center' },
  steps: { ...Look.type.hint, color: Look.color.hint },
  side: { width: 56, alignItems: 'flex-end', paddingEnd: 6 },
  wide: { width: 84 },
});
