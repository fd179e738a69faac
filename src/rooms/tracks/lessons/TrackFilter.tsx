/*
 * Lets a learner narrow a track's lessons to one state of progress, and open or close the track's
 * parts together. The chosen value lives with the caller: chips, sheet rows and the clear button
 * report through the same onToggleFilter and are drawn again from lessonFilterType. Wide windows
 * show the choices as chips, narrow ones a button that opens a bottom sheet with the same choices.
 * Whether that sheet is open is the one piece of state held here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LESSON_FILTER_TRACK } from '@/core/model/lesson/vocabularies';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Chip } from '@/design-system/forms/Chip';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { FunnelIcon } from '@/design-system/icons/general/FunnelIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Chips and sheet rows are both built from this list, so an option added here appears in both, in
 * this order. The const assertion keeps the label keys as literal types instead of plain strings.
 */
const OPTIONS = [
  { value: LESSON_FILTER_TRACK.COMPLETED, labelKey: 'global-user:track.completed' },
  { value: LESSON_FILTER_TRACK.IN_PROGRESS, labelKey: 'global-user:track.inProgress' },
  { value: LESSON_FILTER_TRACK.NOT_STARTED, labelKey: 'global-user:track.unStarted' },
] as const;

interface FilterProps {
  readonly mainColor?: string;
  /** Empty: none. */
  readonly lessonFilterType: string;
  /**
   * Receives the value that was pressed, not the one that results. The caller decides that a
   * second press on the chosen option takes the filter off; TrackLessonsList does so by comparing
   * with its current value.
   */
  readonly onToggleFilter: (value: string) => void;
  /**
   * Lessons left after the filter, summed over the groups, so the number in the sheet follows as
   * soon as an option is pressed.
   */
  readonly nbLessonsToDisplay: number;
}

/**
 * Words the effect of a press for a screen reader. The chosen option offers to show everything
 * again, since pressing it clears the filter, while the others offer their own status. With "in
 * progress" chosen, that option offers all lessons and "completed" offers the completed ones.
 */
const useSpokenLabel = (chosen: string) => {
  const t = useTranslate();
  return (value: string, status: string): string =>
    value === chosen ? t('global-user:track.showAllCapsule') : t('global-user:track.showCapsule', { status });
};

/**
 * A single value is compared with each option, so one chip at most is selected.
 */
const FilterChips = ({ mainColor, lessonFilterType, onToggleFilter }: FilterProps) => {
  const t = useTranslate();
  const getSpokenLabel = useSpokenLabel(lessonFilterType);
  return (
    <View style={styles.chips}>
      {OPTIONS.map(({ value, labelKey }) => (
        <Chip
          key={value}
          variant="client"
          color={mainColor}
          isSelected={value === lessonFilterType}
          accessibilityLabel={getSpokenLabel(value, t(labelKey))}
          onPress={() => onToggleFilter(value)}
        >
          {t(labelKey)}
        </Chip>
      ))}
    </View>
  );
};

/**
 * Options act at once and leave the sheet open, so the new count can be read before closing. The
 * action button applies nothing further: it calls onClose, just as the sheet's own closing does.
 * Clearing is disabled while no filter is set.
 */
const FilterSheet = ({
  mainColor,
  lessonFilterType,
  onToggleFilter,
  nbLessonsToDisplay,
  onClose,
}: FilterProps & { readonly onClose: () => void }) => {
  const t = useTranslate();
  // To the eye a check icon marks the chosen row. The spoken label has to carry that difference
  // too, which is why it is built from the chosen value.
  const getSpokenLabel = useSpokenLabel(lessonFilterType);
  return (
    <AppBottomSheet
      enableDynamicSizing
      actionButtonText={t('global-user:applyFilters')}
      actionButtonVariant="primary"
      actionButtonColor={mainColor}
      onActionButtonPress={onClose}
      onClose={onClose}
    >
      <DialogContent style={styles.sheet}>
        <View style={styles.sheetHead}>
          <View style={styles.sheetTexts}>
            <Text role="heading" style={styles.sheetTitle}>
              {t('global-user:track.filterByCapsules')}
            </Text>
            <Text style={styles.count}>{t('global-user:track.capsule', { count: nbLessonsToDisplay })}</Text>
          </View>
          <APPLabelButtonDWQ
            size="small"
            variant="ghost-default"
            color={mainColor}
            label={t('global-user:clear')}
            LeadingIcon={XIcon}
            isDisabled={!lessonFilterType}
            onPress={() => onToggleFilter('')}
          />
        </View>
        {OPTIONS.map(({ value, labelKey }) => (
          <Pressable
            key={value}
            role="button"
            aria-label={getSpokenLabel(value, t(labelKey))}
            onPress={() => onToggleFilter(value)}
            style={styles.option}
          >
            <Text style={styles.optionText}>{t(labelKey)}</Text>
            {value === lessonFilterType && <CheckIcon size={20} color={Look.color.success} />}
          </Pressable>
        ))}
      </DialogContent>
    </AppBottomSheet>
  );
};

interface HeaderTrackFilterProps extends FilterProps {
  /**
   * Groups left after the filter. The button for the parts needs at least two, since a single part
   * has its own heading to press.
   */
  readonly nbSubtrackToDisplay: number;
  /**
   * Picks the words of the button: true offers to close the parts, false to open them. The press
   * carries no direction, so onToggleAllItem must act on the same flag for the words to hold.
   */
  readonly canCollapseAll: boolean;
  readonly onToggleAllItem: () => void;
  readonly isSmall: boolean;
}

/** Narrows a track's lessons by progress, and opens or closes all of its parts. */
export const HeaderTrackFilter = ({
  nbSubtrackToDisplay,
  canCollapseAll,
  onToggleAllItem,
  isSmall,
  ...filter
}: HeaderTrackFilterProps) => {
  const t = useTranslate();
  // The sheet is drawn beside the choice by isSmall, not inside it. If the window widens while the
  // sheet is open, it stays until it is closed.
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const { mainColor, lessonFilterType } = filter;
  // While a filter is chosen the button for the parts goes away: SubTrackSection then draws its
  // lessons without headings, so there is nothing to fold.
  return (
    <View style={styles.row}>
      {isSmall ? (
        <APPLabelButtonDWQ
          size="medium"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:filter')}
          LeadingIcon={FunnelIcon}
          onPress={() => setIsSheetOpen(true)}
        />
      ) : (
        <FilterChips {...filter} />
      )}
      {nbSubtrackToDisplay > 1 && !lessonFilterType && (
        <APPLabelButtonDWQ
          size="medium"
          variant="secondary-default"
          color={mainColor}
          label={t(canCollapseAll ? 'global-user:track.collapse' : 'global-user:track.expand')}
          // Begins with the words that can be seen: people press it by saying them.
          accessibilityLabel={[
            t(canCollapseAll ? 'global-user:track.collapse' : 'global-user:track.expand'),
            t(canCollapseAll ? 'global-user:track.hideSubTrack' : 'global-user:track.showSubTrack', {
              count: nbSubtrackToDisplay,
            }),
          ].join('. ')}
          onPress={onToggleAllItem}
        />
      )}
      {isSheetOpen && <FilterSheet {...filter} onClose={() => setIsSheetOpen(false)} />}
    </View>
  );
};

/**
 * The row wraps, so the button for the parts drops below the chips when the two do not fit side by
 * side. In the sheet, sheetTexts takes the free width and pushes the clear button to the edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  sheet: { paddingHorizontal: 16, paddingBottom: 12 },
  sheetHead: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingBottom: 8 },
  sheetTexts: { flex: 1 },
  sheetTitle: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  count: { ...Look.type.hint, color: Look.color.hint },
  option: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: Look.color.softLine,
  },
  optionText: { ...Look.type.text, color: Look.color.text },
});
