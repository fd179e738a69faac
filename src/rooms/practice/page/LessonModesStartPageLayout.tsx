/*
 * Lays out the page on which a learner picks how long to practise and then starts. The chosen time
 * isn't kept here: it comes in as timeValue, the slider reports a new one through onTimeChange,
 * and the parent has to pass that back for the label and the slider to follow. Screen size and
 * main colour come from the store and shape all parts of the page.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CAPSULE_BOTTOM_BAR_HEIGHT, CAPSULE_MEDIUM_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { StepSlider } from '@/design-system/controls/StepSlider';
import { HexagonIcon } from '@/design-system/icons/general/HexagonIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { Subtitle } from '@/design-system/typography/Subtitle';
import { getReadableDuration } from '@/i18n/durations';
import { useTranslate } from '@/i18n/useTranslate';
import { getChosenDurationLabel } from './chosenDuration';

interface LessonModesStartPageLayoutProps {
  /**
   * Drawn at half the badge's size and in the main colour, so it has to accept both as props.
   */
  readonly MainIcon: IconComponent;
  readonly title: string;
  readonly subtitle: string;
  readonly primaryButtonLabel: string;
  readonly onPrimaryButtonPress: () => void;
  /** The main button can't be pressed yet. */
  readonly isPreparing?: boolean;
  /** Stands before the main button. */
  readonly secondaryButton?: ReactNode;
  /** All times are in seconds. */
  readonly timeValue: number;
  /** Also the least time. */
  readonly timeStep: number;
  /**
   * The slider runs from timeStep up to this in steps of timeStep. With a step of 60 and a maximum
   * of 300 the learner can pick 60, 120, 180, 240 or 300 seconds, and never 0.
   */
  readonly maxTimeValue: number;
  /**
   * Gets a plain number: the slider reports a list of values, and the page passes on its first.
   */
  readonly onTimeChange: (seconds: number) => void;
}

/** What practising is about, and how long it shall last. */
export const LessonModesStartPageLayout = ({
  MainIcon,
  title,
  subtitle,
  primaryButtonLabel,
  onPrimaryButtonPress,
  isPreparing,
  secondaryButton,
  timeValue,
  timeStep,
  maxTimeValue,
  onTimeChange,
}: LessonModesStartPageLayoutProps) => {
  const t = useTranslate();
  // On a large screen the buttons share a row in equal parts, and on others they stand one above
  // the other. The conditional styles then come out as false, which React Native ignores.
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  // The hexagon fills the badge and the icon takes half of it: 75 on a large screen, 48 elsewhere.
  const badgeSize = isLarge ? 150 : 96;
  // Used twice: as the visible line above the chosen time and as the slider's accessibility label,
  // so that a screen reader also says what is being set. The chosen time has a spoken form of its
  // own, because the visible one is abbreviated; that helper wants milliseconds, so 90 seconds go
  // in as 90000. A step mark is turned back into time by its number: mark 3 with a step of 30 is
  // 90 seconds, "1 min 30 sec".
  const question = t('global-user:memorize.duration');
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, isLarge && styles.largeContent]}>
        <View style={styles.intro}>
          <View style={[styles.badge, { width: badgeSize, height: badgeSize }]}>
            <HexagonIcon size={badgeSize} weight="fill" color={Look.color.line} style={styles.hexagon} />
            {/* In a view of its own, it lies above the hexagon. */}
            <View>
              <MainIcon size={badgeSize / 2} color={mainColor} />
            </View>
          </View>
          <Heading namespace="Vedo" level={isLarge ? 2 : 4} style={styles.centred}>
            {title}
          </Heading>
          <Body type="medium-1" style={styles.centred}>
            {subtitle}
          </Body>
        </View>
        <View style={styles.choice}>
          <Subtitle type={isLarge ? 'bold-1' : 'bold-2'} style={styles.centred}>
            {question}
          </Subtitle>
          <Subtitle
            type={isLarge ? 'bold-1' : 'bold-2'}
            aria-label={getReadableDuration({ durationInMs: timeValue * 1000, format: 'extended' })}
            style={[styles.centred, { color: mainColor }]}
          >
            {getChosenDurationLabel(t, timeValue)}
          </Subtitle>
          <StepSlider
            minimumValue={timeStep}
            maximumValue={maxTimeValue}
            step={timeStep}
            value={timeValue}
            color={mainColor}
            accessibilityLabel={question}
            onValueChange={([seconds]) => onTimeChange(seconds)}
            getStepMarkAccessibilityLabel={({ step, count }) =>
              t('global-user:stepSliderAccessibilityLabel', {
                step,
                count,
                value: getChosenDurationLabel(t, step * timeStep),
              })
            }
          />
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <View style={[styles.buttons, isLarge && styles.largeButtons]}>
          {secondaryButton && <View style={isLarge && styles.half}>{secondaryButton}</View>}
          <View style={isLarge && styles.half}>
            <APPLabelButtonDWQ
              variant="primary-default"
              size="large"
              color={mainColor}
              label={primaryButtonLabel}
              onPress={onPrimaryButtonPress}
              isLoading={isPreparing}
              containerStyle={styles.wide}
              style={styles.wide}
            />
          </View>
        </View>
      </View>
    </View>
  );
};

/**
 * In `content`, flexGrow makes short content fill the scroll view, which gives space-between room
 * to push the slider down, while taller content can still scroll. `largeContent` comes later in
 * the style array and so overrides the spacing. The hexagon is positioned absolutely to take no
 * room, which leaves the icon centred in the badge. The footer lies outside the scroll view and
 * stays in sight; its height is only a minimum, so that two stacked buttons fit.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: CAPSULE_MEDIUM_QUESTION_WIDTH,
    alignSelf: 'center',
    // The slider lies near the thumb.
    justifyContent: 'space-between',
    gap: 40,
    padding: 24,
  },
  largeContent: { justifyContent: 'center', gap: 64 },
  intro: { alignItems: 'center', gap: 8 },
  badge: { alignItems: 'center', justifyContent: 'center', marginBottom: 8 },
  hexagon: { position: 'absolute' },
  centred: { textAlign: 'center' },
  choice: { gap: 8 },
  footer: {
    minHeight: CAPSULE_BOTTOM_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  buttons: { width: '100%', maxWidth: CAPSULE_MEDIUM_QUESTION_WIDTH, alignSelf: 'center', gap: 8 },
  largeButtons: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  half: { flex: 1 },
  wide: { width: '100%' },
});
