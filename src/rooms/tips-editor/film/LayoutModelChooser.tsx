/*
 * Shows a row of small drawn looks that scrolls sideways, and holds the lists of looks which the
 * two text screens offer. Each look is drawn with a made-up overlay that carries one translated
 * word, and a press hands its model to onChoose. No selection is kept here: the gold border moves
 * when the caller passes the choice back as activeModel.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import type { InsertLayout, OverlayLayout } from '@/core/model/records/tips';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LayoutDrawing } from './LayoutDrawing';
import { SELECTED_COLOR } from './OverlayLanes';

export type LayoutModel = OverlayLayout | InsertLayout;

/**
 * The order is what the user sees, and it numbers the labels for screen readers: 'left-with-box'
 * has index 2 and is read as the word followed by 3.
 */
export const OVERLAY_MODELS: readonly OverlayLayout[] = [
  'simple-top',
  'simple-bottom',
  'left-with-box',
  'gradient-bottom',
  'box-with-bars',
  'surrounded-text',
];
export const INSERT_MODELS: readonly InsertLayout[] = [
  'full-shadow',
  'white-transparent-box',
  'full-primary-color-box',
];

interface LayoutModelChooserProps {
  readonly models: readonly LayoutModel[];
  readonly activeModel?: LayoutModel;
  /** None when the active one is pressed again. */
  readonly onChoose: (model: LayoutModel | undefined) => void;
}

/**
 * Used for the button and for its drawing, which LayoutDrawing scales by 96 / 240 = 0.4.
 */
const SIDE = 96;

/** How a text can look, each look drawn small. */
export const LayoutModelChooser = ({ models, activeModel, onChoose }: LayoutModelChooserProps) => {
  const t = useTranslate();
  const text = t('global-user:tipsEdit.videoActionBar.text');
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {models.map((layoutModel, index) => {
        // Without an activeModel no look is checked. Pressing the checked one sends undefined, so
        // this radio can be cleared again.
        const isActive = layoutModel === activeModel;
        return (
          <Pressable
            key={layoutModel}
            role="radio"
            aria-checked={isActive}
            aria-label={`${text} ${index + 1}`}
            onPress={() => onChoose(isActive ? undefined : layoutModel)}
            style={({ pressed }) => [styles.item, isActive && styles.active, pressed && styles.pressed]}
          >
            <LayoutDrawing
              side={SIDE}
              overlay={{ cid: layoutModel, content: { layoutModel, value: text } }}
            />
          </Pressable>
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  row: { gap: 10, padding: 12, marginHorizontal: 'auto' },
  item: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: 'transparent',
    borderRadius: Look.corner.field,
    overflow: 'hidden',
    backgroundColor: Look.color.faint,
  },
  active: { borderColor: SELECTED_COLOR },
  pressed: { opacity: 0.6 },
});
