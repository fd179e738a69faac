/*
 * Draws one skill as a checkbox row, with its description folded away behind a button. Whether it
 * is ticked belongs to the parent, which hears of each press through onToggle; whether it is
 * explained belongs to the row itself.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Skill } from '@/core/model/records/organisation';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { Checkbox } from '@/design-system/forms/Checkbox';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import { InfoIcon } from '@/design-system/icons/general/InfoIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface SkillOptionProps {
  readonly skill: Skill;
  readonly isSelected: boolean;
  /**
   * Blocks the checkbox alone; the description can still be unfolded, so a skill can be read about
   * even when it can't be chosen.
   */
  readonly isDisabled: boolean;
  readonly mainColor?: string;
  readonly onToggle: () => void;
}

/** A skill to tick. What it means is told to those who ask: the list stays short. */
export const SkillOption = ({
  skill: { name, description },
  isSelected,
  isDisabled,
  mainColor,
  onToggle,
}: SkillOptionProps) => {
  const t = useTranslate();
  // Kept for each row, so several can be unfolded at once. It starts folded again whenever the row
  // is mounted anew, for instance after a search had filtered it out.
  const [isExplained, setIsExplained] = useState(false);
  // A skill without a description gets no button, since there would be nothing to unfold.
  return (
    <View style={[styles.row, isSelected && styles.selected]}>
      <View style={styles.choice}>
        <Checkbox
          size="large"
          label={name}
          helperTextLabel={isExplained ? description : undefined}
          checked={isSelected}
          isDisabled={isDisabled}
          onPress={onToggle}
        />
      </View>
      {description ? (
        <APPIconButtonDWQ
          size="small"
          variant="ghost-default"
          color={mainColor}
          Icon={isExplained ? CaretUpIcon : InfoIcon}
          accessibilityLabel={t('global-user:milestones.form.skills.descriptionAccessibilityLabel')}
          onPress={() => setIsExplained(!isExplained)}
        />
      ) : null}
    </View>
  );
};

/**
 * The choice takes all the width that the button leaves, so long names wrap inside it. Aligning at
 * the start keeps the button at the top when the unfolded text makes the row taller.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: Tokens.spacing.xs,
    paddingHorizontal: Tokens.spacing.sm,
    paddingVertical: Tokens.spacing.xxs,
    borderRadius: Tokens.radius.md,
  },
  selected: { backgroundColor: Look.color.page },
  choice: { flex: 1 },
});
