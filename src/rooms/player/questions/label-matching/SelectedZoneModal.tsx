/*
 * Opens a bottom sheet for one zone, with an editor while choices can still be made and a
 * read-only answer afterwards. Both views get the same selection and keep no state: the editor
 * works out a new list of results with the helpers of `labelPlacement` and hands it to
 * `onAnswerResultsChange`, and the new results come back as props. A change therefore counts at
 * once, and closing the sheet saves nothing further.
 */
import { StyleSheet, View } from 'react-native';
import { getLabelMatchingLabels } from '@/core/model/answers/labelMatchingAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import { AppBottomSheet, BottomSheetScrollView } from '@/design-system/bottom-sheet/AppBottomSheet';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { colors } from '@/design-system/earlier/tokens';
import { ArrowCounterClockwiseIcon } from '@/design-system/icons/general/ArrowCounterClockwiseIcon';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { LabelList, SelectedLabelList } from './LabelLists';
import {
  associateLabelWithZone,
  getCorrectLabelsList,
  getPlacedLabels,
  isLabelPlaced,
  isPlacedLabelRight,
  type MatchingZone,
  removeAllLabelsFromZone,
  removeLabel,
} from './labelPlacement';

/**
 * Passed on unchanged to whichever of the two views is shown, so both must be able to work from
 * these four values alone.
 */
interface SelectedZoneProps {
  readonly props: QuestionComponentProps;
  readonly zone: MatchingZone;
  /**
   * Must hold one entry for each label, placed or not. The helpers rewrite entries and add none,
   * so a label that is missing here could not be put on the zone.
   */
  readonly results: readonly AnswerResult[];
  readonly onClose: () => void;
}

const TEXTS = 'global-user:lesson.chapter.quizz.labelMatching';

/**
 * The id of a result is the id of its label, which is why `removeLabel` can take what the list
 * hands back on a press.
 */
const toShownLabel = ({ _id = '', labelName = '' }: AnswerResult) => ({ id: _id, name: labelName });

/** Puts labels on the zone, and takes them away. */
const ZoneEditor = ({ props, zone, results, onClose }: SelectedZoneProps) => {
  const t = useTranslate();
  const { question, design, randomSeed, onAnswerResultsChange } = props;
  // All labels of the question are listed, also those already on a zone. These are marked as
  // disabled, whichever zone they are on, so a label has to be taken off its zone before it is
  // offered again.
  const labels = getLabelMatchingLabels({ question, randomSeed });
  // Follows the order of the results, not the order in which labels were put here: Door stays
  // before Staff only even if it was added last.
  const placed = getPlacedLabels(results, zone);
  return (
    <>
      <Body type="regular-2">{t(`${TEXTS}.selectedZone.modalDescription`)}</Body>
      <SelectedLabelList
        labels={placed.map(toShownLabel)}
        mainColor={design.mainColor}
        isSelected
        emptyText={t(`${TEXTS}.selectedZone.labelMatchingInstruction`)}
        onPress={(id) => onAnswerResultsChange(removeLabel(results, id))}
      />
      <View style={styles.separator} />
      <LabelList
        labels={labels.map((label) => ({
          id: label._id,
          name: label.name ?? '',
          isDisabled: isLabelPlaced(results, label),
        }))}
        mainColor={design.mainColor}
        onPress={(id) => {
          // The list reports an id, while `associateLabelWithZone` wants the label. An id that
          // isn't among the labels changes nothing.
          const label = labels.find(({ _id }) => _id === id);
          if (label) onAnswerResultsChange(associateLabelWithZone(results, label, zone));
        }}
      />
      <View style={styles.footer}>
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={colors.error.normal}
          LeadingIcon={ArrowCounterClockwiseIcon}
          label={t(`${TEXTS}.selectedZone.removeAllLabels`)}
          isDisabled={placed.length === 0}
          onPress={() => onAnswerResultsChange(removeAllLabelsFromZone(results, zone))}
          containerStyle={styles.button}
          style={styles.fullWidth}
        />
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={design.mainColor}
          label={t(`${TEXTS}.selectedZone.validate`)}
          onPress={onClose}
          containerStyle={styles.button}
          style={styles.fullWidth}
        />
      </View>
    </>
  );
};

/** What the learner put on the zone, and once that was judged, what belongs there. */
const ZoneAnswer = ({ props, zone, results }: SelectedZoneProps) => {
  // Between the end of choosing and the feedback only the learner's own labels are shown, with
  // `isRight` left `undefined`. When feedback is visible they are judged one by one, and the right
  // labels follow below. A zone that holds Door and Staff only but wants Door thus shows one right
  // and one wrong label, though the zone as a whole is wrong.
  const t = useTranslate();
  const { question, design, isFeedbackVisible } = props;
  return (
    <>
      <Body type="regular-2">{t(`${TEXTS}.selectedZone.myAnswer`)}</Body>
      <SelectedLabelList
        labels={getPlacedLabels(results, zone).map((result) => ({
          ...toShownLabel(result),
          isRight: isFeedbackVisible ? isPlacedLabelRight(question, zone, result) : undefined,
        }))}
        mainColor={design.mainColor}
        emptyText={t(`${TEXTS}.feedback.noLabelAssociated`)}
      />
      {isFeedbackVisible && (
        <>
          <View style={styles.separator} />
          <Body type="regular-2">{t(`${TEXTS}.selectedZone.correctAnswer`)}</Body>
          <SelectedLabelList
            labels={getCorrectLabelsList(question, zone).map(({ _id, name = '' }) => ({ id: _id, name }))}
            mainColor={design.mainColor}
            emptyText={t(`${TEXTS}.feedback.noLabelNeeded`)}
          />
        </>
      )}
    </>
  );
};

export const SelectedZoneModal = (selection: SelectedZoneProps) => {
  const t = useTranslate();
  const { props, zone, onClose } = selection;
  const { question } = props;
  // The zone's name appears only if the question allows it, as on the board. Otherwise the title
  // is a general one that gives nothing away.
  const title = question.quizzConfig?.shouldShowZonesName
    ? t(`${TEXTS}.selectedZone.modalTitleWithZoneName`, { zoneName: zone.name })
    : t(`${TEXTS}.selectedZone.modalTitle`);
  // Dragging the sheet down doesn't close it. `onClose` goes to the sheet as well as to the
  // editor's last button, because the read-only view has no button of its own.
  return (
    <AppBottomSheet
      enableDynamicSizing
      enablePanDownToClose={false}
      enableOverDrag={false}
      disableActionButton
      onClose={onClose}
    >
      <BottomSheetScrollView contentContainerStyle={styles.content}>
        <Heading namespace="Vedo" level={4}>
          {title}
        </Heading>
        {areChoicesDisabled(props) ? <ZoneAnswer {...selection} /> : <ZoneEditor {...selection} />}
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
};

/**
 * Two buttons of 48% leave a gap of 4% between them. `fullWidth` then stretches each button to its
 * container.
 */
const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  separator: { height: 1, backgroundColor: colors.neutral.$10 },
  footer: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: '48%' },
  fullWidth: { width: '100%' },
});
