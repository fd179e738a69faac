/*
 * Shows a bottom sheet with radio rows from which one type of tip, or no type at all, is picked.
 * The sheet keeps no state of its own: the parent passes in the current type, and a press hands
 * the new one back and then asks for the sheet to be closed. Which rows appear, and in what order,
 * is settled once when the module loads.
 */
import { Platform, Pressable, StyleSheet, Text } from 'react-native';
import { TIP_TYPE_ICONS } from '@/common/cards/tips/tipTypeIcons';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { getOwnTypeKey, type OwnTipType } from './ownTipTypes';

/**
 * Here undefined stands for all types and comes first. The 'tips' entry is spread in except on
 * web, so web gets three rows and the other platforms get four.
 */
const TYPES: readonly (OwnTipType | undefined)[] = [
  undefined,
  'question',
  ...(Platform.OS === 'web' ? [] : (['tips'] as const)),
  'information',
];

interface TipsTypeFilterSheetProps {
  /**
   * With undefined the first row is marked, since one === type then compares undefined with
   * undefined.
   */
  readonly type: OwnTipType | undefined;
  readonly onChoose: (type: OwnTipType | undefined) => void;
  readonly onClose: () => void;
}

/** Which kind of one's tips to list. */
export const TipsTypeFilterSheet = ({ type, onChoose, onClose }: TipsTypeFilterSheetProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  return (
    <AppBottomSheet enableDynamicSizing disableActionButton onClose={onClose}>
      <DialogContent role="radiogroup" style={styles.list}>
        {TYPES.map((one) => {
          // The row for all types has no type to look an icon up by, so it takes the general one.
          const Icon = one ? TIP_TYPE_ICONS[one] : TvlTipsIcon;
          return (
            <Pressable
              key={one ?? 'all'}
              role="radio"
              aria-checked={one === type}
              onPress={() => {
                // Pressing the row that is already marked also reports its type and closes the
                // sheet.
                onChoose(one);
                onClose();
              }}
              style={({ pressed }) => [styles.row, (pressed || one === type) && styles.marked]}
            >
              <Icon size={24} color={mainColor} />
              <Text style={styles.name}>{t(getOwnTypeKey(one))}</Text>
            </Pressable>
          );
        })}
      </DialogContent>
    </AppBottomSheet>
  );
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: 12, paddingBottom: 16 },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 12,
    borderRadius: Look.corner.field,
  },
  marked: { backgroundColor: Look.color.softLine },
  name: { flexShrink: 1, ...Look.type.text, color: Look.color.text },
});
