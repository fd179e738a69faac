/*
 * Draws one card of the step list: a tag at the top edge, the icon with a name, a count, and a
 * time bar while answers are awaited. Everything is derived from the step and the session through
 * the helpers in remoteSteps, and the state found there picks one colour for both border and tag.
 * The card keeps no state of its own, so it is as fresh as the session it is given.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { getPlainText } from '@/common/content/rich-text/plainText';
import { getDesign } from '@/core/context/design/designSelectors';
import type { LessonSession } from '@/core/model/records/tracks';
import { isPaused, isQuestionScreen } from '@/core/model/session/live';
import { useAppSelector } from '@/core/store/hooks';
import { ClockCountdownIcon } from '@/design-system/icons/general/ClockCountdownIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { getStepCount, getStepState, getStepTag, type RemoteStep } from './remoteSteps';
import { TimeUntilNextStep } from './TimeUntilNextStep';

const GREY = Look.color.line;
const MUTED = Look.color.hint;
const DONE = Look.kind.green;

interface RemoteStepCardProps {
  readonly step: RemoteStep;
  /** Such as "3/12". */
  readonly place: string;
  readonly session: LessonSession;
  readonly style?: StyleProp<ViewStyle>;
}

/** One step of the session, and how many have answered or signed there. */
export const RemoteStepCard = ({ step, place, session, style }: RemoteStepCardProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const state = getStepState(step, session);
  // Typed lookup by state: a new member of the state type has to get its colour here too, or the
  // indexing no longer compiles.
  const color = { idle: GREY, current: mainColor, done: DONE, ranked: MUTED }[state];
  // Idle steps have to be sorted out here. getStepTag does not check whether the step is on the
  // screens, so otherwise each question card would carry the tag of the current question.
  const tag = state === 'idle' ? undefined : getStepTag(step, session);
  const count = getStepCount(step, session);
  // The time bar shows only while a question is open, the session runs and answers are
  // outstanding. At 3/5 it is drawn, at 5/5 it goes. With 0 answers and an unknown maximum of 0
  // the two are equal as well, so there is no bar.
  const isAwaited =
    step.type === 'question' &&
    state === 'current' &&
    isQuestionScreen(session) &&
    !isPaused(session) &&
    count?.current !== count?.maximum;
  // A question's title is rich text and is flattened for the card. Signature steps have neither
  // question nor name, so only their icon is drawn.
  const name = step.question ? getPlainText(step.question.title) : step.name;
  // A step on the screens counts as the current one for assistive technology even when it is done
  // or ranked. Only questions add their place to the tag. An unknown maximum is written as x, so
  // two answers read "2/x".
  return (
    <View
      aria-current={state === 'idle' ? undefined : 'step'}
      style={[styles.card, { borderColor: color }, style]}
    >
      <View style={styles.top}>
        {tag && (
          <View style={[styles.tag, { backgroundColor: color }]}>
            <Text
              numberOfLines={1}
              style={[styles.tagText, { color: state === 'current' ? mainColorText : 'white' }]}
            >
              {t(tag)}
              {step.question ? ` ${place}` : ''}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.body}>
        <step.Icon size={20} color={Look.color.text} />
        {name !== undefined && (
          <Text numberOfLines={3} style={styles.name}>
            {name}
          </Text>
        )}
      </View>
      {count && (
        <View style={styles.count}>
          <ClockCountdownIcon size={16} color={MUTED} />
          <Text numberOfLines={1} style={styles.countText}>
            {`${count.current}/${count.maximum || 'x'} ${t(count.label)}`}
          </Text>
        </View>
      )}
      {isAwaited && <TimeUntilNextStep since={session.statusData?.updateTime} />}
    </View>
  );
};

/**
 * The top area keeps its minimum height without a tag, so idle cards do not shift when they become
 * current. Hidden overflow clips the tag to the card's round corners.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    paddingBottom: 8,
    borderWidth: 2,
    borderRadius: Look.corner.chip,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
  top: { minHeight: 22, alignItems: 'center' },
  tag: {
    paddingHorizontal: 12,
    paddingVertical: 3,
    borderBottomStartRadius: Look.corner.field,
    borderBottomEndRadius: Look.corner.field,
  },
  tagText: { ...Look.type.fact, fontWeight: 'bold' },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: {
    flexShrink: 1,
    ...Look.type.hint,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.text,
  },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  countText: { flexShrink: 1, ...Look.type.fact, color: MUTED },
});
