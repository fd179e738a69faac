/*
 * Lets a coach set one skill's level with a slider, shown next to the level that the learner
 * already has. The slider changes local state alone; the caller hears of it when Apply is pressed,
 * and closing by any other way drops the choice. The learner's level is the lower bound for
 * applying, not for sliding.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FittedDialogOrSheet } from '@/common/dialogs/FittedDialogOrSheet';
import { Level } from '@/common/people/skills/Level';
import { getSkillLevels } from '@/common/people/skills/skillLevels';
import type { Skill } from '@/core/model/records/organisation';
import { useAppSelector } from '@/core/store/hooks';
import { ButtonPair } from '@/design-system/buttons/ButtonPair';
import { StepSlider } from '@/design-system/controls/StepSlider';
import { Alert } from '@/design-system/messages/Alert';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { HIGHEST_LEVEL } from './milestoneLevels';

interface SkillLevelModalProps {
  readonly skill: Skill;
  /**
   * Must be a number even for a learner without a rating: it is the starting value and the bound
   * that Apply is checked against.
   */
  readonly learnerLevel: number;
  /**
   * Undefined as long as the coach has chosen nothing for this skill.
   */
  readonly chosenLevel: number | undefined;
  readonly mainColor: string;
  readonly onApply: (level: number) => void;
  readonly onClose: () => void;
}

/** Gives a learner a level in one skill: the one they have, or a higher one. */
export const SkillLevelModal = ({
  skill,
  learnerLevel,
  chosenLevel,
  mainColor,
  onApply,
  onClose,
}: SkillLevelModalProps) => {
  const t = useTranslate();
  const levels = useAppSelector(getSkillLevels);
  // Read once, on mounting; later props don't move the slider. With no choice, or a choice of 0,
  // it starts at the learner's level: undefined and 3 give 3, while 5 and 3 give 5. If the coach
  // chose 2 and the learner has reached 3 since, it starts at 2, and Apply stays disabled until
  // the slider is at 3 or more.
  const [level, setLevel] = useState(chosenLevel || learnerLevel);
  const text = (key: string): string => t(`global-user:milestones.evaluate.${key}`);
  // Draws both rows alike, so that the learner's level and the chosen one can be compared at a
  // glance.
  const renderLevel = (label: string, value: number) => (
    <View style={styles.level}>
      <Body type="regular-2">{label}</Body>
      <Level value={value} />
    </View>
  );
  return (
    <FittedDialogOrSheet onClose={onClose}>
      <Body role="heading" type="bold-1" style={styles.title}>
        {skill.name}
      </Body>
      {skill.description ? (
        <Body type="regular-2" color={Tokens.color.text.neutral.secondary}>
          {skill.description}
        </Body>
      ) : null}
      {renderLevel(text('sliderModal.learnerLevel').trim(), learnerLevel)}
      <Body type="bold-1">{text('sliderModal.title')}</Body>
      {renderLevel(text('sliderModal.selectedLevel'), level)}
      <StepSlider
        maximumValue={HIGHEST_LEVEL}
        value={level}
        color={mainColor}
        accessibilityLabel={text('sliderModal.title')}
        getStepMarkAccessibilityLabel={({ step }) =>
          t('global-user:stepSliderAccessibilityLabel', {
            step: step - 1,
            count: HIGHEST_LEVEL,
            value: levels[step - 1]?.name,
          })
        }
        onValueChange={([next]) => setLevel(next)}
      />
      <Alert type="info" size="small" label={text('info')} />
      <ButtonPair
        color={mainColor}
        back={{ label: t('global-user:close'), onPress: onClose }}
        forth={{
          label: t('global-user:apply'),
          isDisabled: level < learnerLevel,
          // The level goes out before the dialog closes, as it lives in this component's state and
          // is gone once the caller unmounts it.
          onPress: () => {
            onApply(level);
            onClose();
          },
        }}
      />
    </FittedDialogOrSheet>
  );
};

const styles = StyleSheet.create({
  title: Look.type.title,
  level: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Tokens.spacing.sm },
});
