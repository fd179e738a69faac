/*
 * Shows a skill as a card with its name and level, and opens a modal with the full text when the
 * skill has a description. Each card keeps its own open state and mounts the modal only while it
 * is open. Both go through Level for the visible tag, and look the level up themselves only to
 * name it in the accessibility labels.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { SkillWithLevel } from '@/core/model/records/profiles';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { AppModal } from '@/design-system/modals/AppModal';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { Level } from './Level';
import { getShownLevel, getSkillLevelByValue } from './skillLevels';

interface SkillDescriptionModalProps {
  readonly skill: SkillWithLevel;
  /**
   * Called by the modal itself as well as by the button at the end of the text. It has to lead to
   * unmounting, since the modal has no closed state of its own.
   */
  readonly onClose: () => void;
}

/**
 * isVisible is fixed to true because this component exists only while the modal is open. The text
 * sits in a ScrollView, so a long description stays reachable on a small screen.
 */
const SkillDescriptionModal = ({ skill, onClose }: SkillDescriptionModalProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Only its name is used, for the spoken label; the tag finds the level again from skill.level.
  const level = useAppSelector((state) => getSkillLevelByValue(state, getShownLevel(skill.level)));
  return (
    <AppModal
      isVisible
      onClose={onClose}
      overlayAccessibilityLabel={t('global-user:closeModal')}
      style={styles.modal}
    >
      <ScrollView
        role="region"
        aria-label={t('global-user:skills.userProfile.descriptionModalAccessibilityLabel', {
          skillName: skill.name,
          skillDescription: skill.description,
          skillLevelValue: skill.level,
          skillLevelName: level?.name,
        })}
        contentContainerStyle={styles.content}
      >
        <Level value={skill.level} />
        <Text role="heading" aria-level={2} style={styles.title}>
          {skill.name}
        </Text>
        <Text style={styles.description}>{skill.description}</Text>
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:close')}
          accessibilityLabel={t('global-user:closeModal')}
          onPress={onClose}
          containerStyle={styles.close}
        />
      </ScrollView>
    </AppModal>
  );
};

/** With less, the level gives way to the next row. */
const NAME_WIDTH = 100;

/** A skill with its level; one with a description can be pressed to read it. */
export const SkillItem = ({ skill }: { readonly skill: SkillWithLevel }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // A skill without an assessment is announced with level 0, the same number that its tag shows.
  const shownLevel = getShownLevel(skill.level);
  // Undefined when no level has exactly this value, hence the optional chaining on the name in the
  // label.
  const level = useAppSelector((state) => getSkillLevelByValue(state, shownLevel));
  const [isOpen, setIsOpen] = useState(false);
  // The minimum width of the name grows with the user's font size: 100 at scale 1, 150 at 1.5.
  // With a fixed width, large text would be squeezed beside the tag instead of sending the tag to
  // the next row.
  const { fontScale } = useWindowDimensions();
  // One condition, a description that is not empty, governs both the press and the "learn more"
  // line, so the line does not appear on a card that cannot open. The modal stands beside the
  // Pressable rather than inside it, so it is not part of the card's pressed style or label.
  return (
    <>
      <Pressable
        role="button"
        disabled={!skill.description}
        aria-disabled={!skill.description}
        aria-label={t('global-user:skills.userProfile.skillBlockAccessibilityLabel', {
          skillName: skill.name,
          skillLevelValue: shownLevel,
          skillLevelName: level?.name,
        })}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.item, pressed && styles.pressed]}
      >
        <View style={styles.head}>
          <Text numberOfLines={2} style={[styles.name, { minWidth: NAME_WIDTH * fontScale }]}>
            {skill.name}
          </Text>
          <Level value={skill.level} />
        </View>
        {skill.description ? (
          <Text style={[styles.more, { color: mainColor }]}>{t('global-user:learnMore')}</Text>
        ) : null}
      </Pressable>
      {isOpen && <SkillDescriptionModal skill={skill} onClose={() => setIsOpen(false)} />}
    </>
  );
};

/**
 * Wrapping in the head works together with the minimum width of the name: when name and tag do not
 * fit side by side, the tag moves below. The name may also shrink, down to that minimum, and is
 * cut after two lines.
 */
const styles = StyleSheet.create({
  item: {
    flexGrow: 1,
    gap: 8,
    padding: 14,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  pressed: { opacity: 0.6 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  name: { flexGrow: 1, flexShrink: 1, ...Look.type.text, fontWeight: '600', color: Look.color.text },
  more: { ...Look.type.hint, fontWeight: '600' },
  modal: { maxWidth: 520 },
  content: { gap: 14, padding: 24 },
  title: { ...Look.type.headline, fontWeight: 'bold', color: Look.color.text },
  description: { ...Look.type.text, color: Look.color.hint },
  close: { alignSelf: 'flex-end' },
});
