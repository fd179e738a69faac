/*
 * Lists groups as pressable rows in a dialog or sheet and hands the chosen ids back through
 * onChange. With type 'select' a press reports at once; with 'multi-select' presses only change a
 * local copy of the selection, which the validate button then passes on. Nothing here calls
 * onClose after onChange, so a parent that wants the chooser gone after a choice has to close it
 * itself. The search text narrows the rows but not the selection: a chosen group that is filtered
 * out stays chosen and is still reported.
 */
import { useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { DialogOrSheet } from '@/common/dialogs/DialogOrSheet';
import {
  filterGroupsByNameSearch,
  type GroupsById,
  getNbrOfUserInGroup,
} from '@/core/context/configuration/groups';
import type { Id } from '@/core/model/records/common';
import type { Design } from '@/core/model/records/organisation';
import { alpha } from '@/design-system/design/colorRules';
import { AppButton } from '@/design-system/earlier/buttons';
import { AppHeading4 } from '@/design-system/earlier/typography';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { UserIcon } from '@/design-system/icons/general/UserIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { useIsKeyboardCrowding } from '@/design-system/layout/layerRoom';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { GroupNewsDot } from './GroupNewsDot';

interface GroupChooserModalProps {
  /**
   * Decides when onChange is called, the role of the rows, and which way out is offered: a close
   * button for 'select', a footer with cancel and validate for 'multi-select'.
   */
  readonly type: 'select' | 'multi-select';
  readonly groups: GroupsById;
  /**
   * Read once, as the starting value of the local selection.
   */
  readonly selectedGroupIds: readonly Id[];
  /**
   * Receives the whole new selection, not a difference. For 'select' it holds one id or none; for
   * 'multi-select' it also keeps earlier ids that were not pressed.
   */
  readonly onChange: (groupIds: readonly Id[]) => void;
  readonly onClose: () => void;
  readonly design: Design;
  /**
   * Disables the rows that are selected, so a press can add a group or, in single mode, switch to
   * another, but not clear one.
   */
  readonly disableGroupRemoval?: boolean;
  /** Marks the groups whose feed holds something new. */
  readonly showsNews?: boolean;
}

/**
 * The search field appears above this number: 11 groups show none, 12 do. The test uses the size
 * of the whole collection, not of the filtered rows, so the field does not vanish while someone
 * types.
 */
const GROUPS_WITHOUT_SEARCH = 11;

/**
 * Returns a new array instead of changing the old one, because React skips the update when state
 * keeps the same reference. With ['a', 'b'], pressing 'b' gives ['a'] and pressing 'c' gives ['a',
 * 'b', 'c'].
 */
const toggle = (ids: readonly Id[], id: Id): readonly Id[] =>
  ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id];

/** Chooses one group at a press, or several that are confirmed together. */
export const GroupChooserModal = ({
  type,
  groups,
  selectedGroupIds,
  onChange,
  onClose,
  design: { mainColor },
  disableGroupRemoval = false,
  showsNews = false,
}: GroupChooserModalProps) => {
  const t = useTranslate();
  const [search, setSearch] = useState('');
  const isCrowded = useIsKeyboardCrowding();
  // Local copy, so that cancelling a multi-selection leaves the parent's ids as they were. A later
  // change of the prop does not reach it while the component stays mounted. Single mode never
  // calls the setter.
  const [selection, setSelection] = useState(selectedGroupIds);
  const isSingle = type === 'select';

  // The list has keyboardShouldPersistTaps="handled", so a tap on a row reaches this function even
  // with the keyboard up, and the keyboard has to be dismissed by hand. That matters for several
  // groups, as the footer with the validate button is hidden while the keyboard crowds the layout.
  const press = (groupId: Id): void => {
    if (isCrowded) Keyboard.dismiss();
    // Pressing the group that is already chosen clears the choice: with ['a'] selected, 'a'
    // reports [] and 'b' reports ['b'].
    if (isSingle) onChange(selection.includes(groupId) ? [] : [groupId]);
    else setSelection(toggle(selection, groupId));
  };

  // The title and the footer are left out while the keyboard crowds the layout, which leaves the
  // height to the search field and the rows.
  return (
    <DialogOrSheet height={500} onClose={onClose} hasCloseButton={isSingle}>
      <View style={styles.content}>
        {!isCrowded && <AppHeading4 style={styles.title}>{t('global-user:groups.filter')}</AppHeading4>}
        {groups.size > GROUPS_WITHOUT_SEARCH && (
          <SearchInput
            value={search}
            onChange={setSearch}
            onClear={() => setSearch('')}
            placeholder={t('global-user:search.search')}
            accessibilityLabel={t('global-user:search.search')}
          />
        )}
        <ScrollView
          style={styles.list}
          contentContainerStyle={styles.rows}
          keyboardShouldPersistTaps="handled"
        >
          {filterGroupsByNameSearch(groups, search).map((group) => {
            const { _id, title } = group;
            // Serves twice: as the printed number and as the count by which the translation picks
            // singular or plural.
            const nbUser = getNbrOfUserInGroup(group);
            // Compared with the local selection, so in multi mode the tint and the check mark
            // follow each press before anything is confirmed.
            const isSelected = selection.includes(_id);
            return (
              <Pressable
                key={_id}
                role={isSingle ? 'radio' : 'checkbox'}
                aria-checked={isSelected}
                disabled={isSelected && disableGroupRemoval}
                onPress={() => press(_id)}
                style={({ pressed }) => [
                  styles.row,
                  isSelected && { backgroundColor: alpha(mainColor, 0.08) },
                  pressed && styles.pressed,
                ]}
              >
                <View style={styles.texts}>
                  <Text style={[styles.name, { color: mainColor }]}>{title}</Text>
                  <View style={styles.count}>
                    <UserIcon size={14} color={Look.color.hint} />
                    <Text style={styles.countText}>
                      {nbUser} {t('global-user:learner', { count: nbUser })}
                    </Text>
                  </View>
                </View>
                {showsNews && <GroupNewsDot groupId={_id} />}
                {isSelected && <CheckCircleIcon size={24} color={mainColor} weight="fill" />}
              </Pressable>
            );
          })}
        </ScrollView>
        {!isSingle && !isCrowded && (
          <View style={styles.footer}>
            <AppButton variant="secondary" size="medium" color={mainColor} onPress={onClose}>
              {t('design-system:cancel')}
            </AppButton>
            <AppButton size="medium" color={mainColor} onPress={() => onChange(selection)}>
              {t('global-user:validate')}
            </AppButton>
          </View>
        )}
      </View>
    </DialogOrSheet>
  );
};

/**
 * The list has flex: 1 inside content that also has flex: 1, so it takes the height that remains
 * and scrolls within it. Without that, a long list could push the footer out of the dialog.
 */
const styles = StyleSheet.create({
  content: { flex: 1, gap: 12, padding: 16 },
  title: { textAlign: 'center' },
  list: { flex: 1 },
  rows: { gap: 4 },
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: Look.corner.field,
  },
  pressed: { backgroundColor: Look.color.page },
  texts: { flex: 1, gap: 2 },
  name: { ...Look.type.text, fontWeight: '600' },
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  countText: { ...Look.type.fact, color: Look.color.hint },
  footer: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
});
