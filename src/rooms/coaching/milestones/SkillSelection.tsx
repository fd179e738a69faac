/*
 * Offers skills in a searchable list from which up to four can be ticked. The selection lives in
 * the parent: each press hands it a complete new list of ids, and the rows follow from the ids
 * that come back. Just the search text is kept here. When the layer is low or the keyboard takes
 * its room, the heading, description and buttons give way to the list.
 */
import { useState } from 'react';
import { FlatList, Keyboard, StyleSheet, View } from 'react-native';
import { DialogOrSheet } from '@/common/dialogs/DialogOrSheet';
import type { Id } from '@/core/model/records/common';
import type { Skill } from '@/core/model/records/organisation';
import { ButtonPair } from '@/design-system/buttons/ButtonPair';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { useIsKeyboardCrowding, useIsLayerLow } from '@/design-system/layout/layerRoom';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { SkillOption } from './SkillOption';

interface SkillSelectionProps {
  readonly skills: readonly Skill[];
  readonly selectedIds: readonly Id[];
  readonly mainColor?: string;
  /** Told at each press: closing keeps what was chosen. */
  readonly onChange: (selectedIds: readonly Id[]) => void;
  readonly onClose: () => void;
}

/**
 * Counts every selected id, including those that the search hides at the moment.
 */
const MOST_SKILLS = 4;

/** The skills that a milestone works on. */
export const SkillSelection = ({
  skills,
  selectedIds,
  mainColor,
  onChange,
  onClose,
}: SkillSelectionProps) => {
  const t = useTranslate();
  const [search, setSearch] = useState('');
  const isLow = useIsLayerLow();
  const isCrowded = useIsKeyboardCrowding();
  const text = search.trim().toLowerCase();
  // An empty search matches every skill that has a name, as each string includes the empty one. A
  // skill without a name is left out whatever the search says.
  const shown = skills.filter(({ name }) => name?.toLowerCase().includes(text));
  // Greater or equal, so a selection that already came with more than four is full too. When full,
  // the rows not yet ticked are disabled, while ticked ones can still be taken off: from four down
  // to three, and the others open up again.
  const isFull = selectedIds.length >= MOST_SKILLS;
  // Doesn't check the limit itself; it relies on the disabled rows to keep a fifth id from being
  // added.
  const toggle = (id: Id): void => {
    // While the keyboard crowds the layer, the heading and the buttons are hidden. Putting it away
    // after a choice brings them back.
    if (isCrowded) Keyboard.dismiss();
    // Builds a new array each time, as the ids are read-only. A new id goes to the end, so the
    // list keeps the order of choosing.
    onChange(selectedIds.includes(id) ? selectedIds.filter((other) => other !== id) : [...selectedIds, id]);
  };

  // Has one of three places: fixed above the search when there is height enough, scrolling along
  // as the head of the list when the layer is low, and none when it is low and crowded.
  const description = (
    <Body type="regular-2" color={Tokens.color.text.neutral.secondary}>
      {t('global-user:milestones.form.skills.description')}
    </Body>
  );
  return (
    <DialogOrSheet height={600} onClose={onClose}>
      <View style={styles.content}>
        {!isCrowded && (
          <Body role="heading" type="bold-1" style={styles.title}>
            {t('global-user:milestones.form.skills.label')}
          </Body>
        )}
        {!isLow && description}
        <SearchInput
          value={search}
          onChange={setSearch}
          onClear={() => setSearch('')}
          placeholder={t('global-user:milestones.form.skills.searchPlaceholder')}
        />
        <FlatList
          data={shown}
          extraData={selectedIds}
          keyExtractor={({ _id }) => _id}
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          contentContainerStyle={styles.options}
          ListHeaderComponent={isLow && !isCrowded ? description : undefined}
          ListEmptyComponent={
            <Body type="regular-2" color={Tokens.color.text.neutral.secondary} style={styles.empty}>
              {t('global-user:milestones.form.skills.noOptionsFound')}
            </Body>
          }
          renderItem={({ item: skill }) => {
            const isSelected = selectedIds.includes(skill._id);
            return (
              <SkillOption
                skill={skill}
                isSelected={isSelected}
                isDisabled={isFull && !isSelected}
                mainColor={mainColor}
                onToggle={() => toggle(skill._id)}
              />
            );
          }}
        />
        {!isCrowded && (
          <ButtonPair
            color={mainColor}
            back={{
              label: t('global-user:form.multiSelect.clearAll'),
              isDisabled: !selectedIds.length,
              // Empties the whole selection, not just the rows that match the search, and leaves
              // the dialog open. The button beside it merely closes, as every press has been
              // reported already.
              onPress: () => onChange([]),
            }}
            forth={{ label: t('global-user:form.multiSelect.confirm'), onPress: onClose }}
          />
        )}
      </View>
    </DialogOrSheet>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, gap: Tokens.spacing.md, padding: Tokens.spacing.lg },
  title: Look.type.title,
  list: { flex: 1, borderTopWidth: 1, borderTopColor: Look.color.line },
  options: { gap: Tokens.spacing.xxs, paddingVertical: Tokens.spacing.xs },
  empty: { padding: Tokens.spacing.xl, textAlign: 'center' },
});
