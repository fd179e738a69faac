/*
 * Edits one text of a film: its words on the picture, its look in the model chooser, its time on
 * the strip. The overlay belongs to the parent, and edits of words or look go out as a new copy
 * through onChange. The only state here is the current time, which ties the parts together: player
 * and strip both show it and both can change it. Changes of the range go through onRangeChange,
 * whose answer becomes the new time.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { KeyboardScrollView } from '@/common/page/KeyboardScrollView';
import type { Ms } from '@/core/model/records/common';
import type { TipOverlay } from '@/core/model/records/tips';
import { getTipVideoOverlays } from '@/core/model/tip/getters';
import { getTipsWithOverlay } from '@/core/model/tip/timelineEditing';
import { isOverlayValid } from '@/core/model/tip/tipVideo';
import { useAppDispatch } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { OverlayLayoutRenderer } from '@/rooms/tips/film/OverlayLayoutRenderer';
import { TipsVideoPlayer } from '@/rooms/tips/film/TipsVideoPlayer';
import { EditorHeader } from './EditorHeader';
import { EditStrip } from './EditStrip';
import { askBefore, withoutFile } from './editFilm';
import { FilmBox } from './FilmBox';
import { type LayoutModel, LayoutModelChooser } from './LayoutModelChooser';
import type { Range } from './strip';
import { TimelinePartsBar } from './TimelinePartsBar';

interface FilmTextEditorProps {
  /** Which texts the page has. */
  readonly kind: 'overlays' | 'inserts';
  /** The film to show below the text. */
  readonly tip: EditableTip;
  readonly overlay: TipOverlay;
  readonly models: readonly LayoutModel[];
  /**
   * The length of the strip is given apart from the tip; it is not worked out here.
   */
  readonly stripDuration: Ms;
  /**
   * Left out, the strip falls back to its own default step.
   */
  readonly step?: Ms;
  readonly onChange: (overlay: TipOverlay) => void;
  /** Gives back where the text begins after all. */
  readonly onRangeChange: (range: Range) => Ms;
  readonly onValidate: () => void;
  readonly onClose: () => void;
  /** For a text that the film has already. */
  readonly onRemove?: () => void;
}

/** Writes a text right on the film, gives it a look, and a time on the strip below. */
export const FilmTextEditor = ({
  kind,
  tip,
  overlay,
  models,
  stripDuration,
  step,
  onChange,
  onRangeChange,
  onValidate,
  onClose,
  onRemove,
}: FilmTextEditorProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Missing times count as 0, so a text without them shows only at moment 0.
  const { cid, startPos = 0, endPos = 0, content } = overlay;
  // Opens at the start of the text, where it is visible and can be written. The start is read only
  // once; later moves of the range set the time through onRangeFinish.
  const [time, setTime] = useState(startPos);
  // For the kind "inserts" the key "headerTitle" becomes
  // "global-user:tipsEdit.inserts.headerTitle". Both kinds therefore need the same keys:
  // headerTitle, helpText, delete and deleteWarning.
  const say = (key: string): string => t(`global-user:tipsEdit.${kind}.${key}`);
  // Removing waits for a confirmation. The button is there only when onRemove is given, and the
  // check here makes that certain for the handler too.
  const ask = (): void => {
    if (onRemove)
      dispatch(
        askBefore({
          text: say('deleteWarning'),
          confirmBtnText: t('global-user:delete'),
          onConfirm: onRemove,
        }),
      );
  };
  // The player gets the other overlays only, since the edited one is drawn over it as a field to
  // write in; with its saved form left in, the text could appear twice. It shows from start to
  // end, both included: for 2000 to 5000 it is there at 5000 and gone at 5001. The lanes below use
  // a tip with the current overlay put in, so that they follow unsaved edits.
  return (
    <View style={styles.page}>
      <EditorHeader
        title={say('headerTitle')}
        disableValidate={!isOverlayValid(overlay)}
        onValidate={onValidate}
        onClose={onClose}
      />
      <KeyboardScrollView keyboardShouldPersistTaps="handled">
        <FilmBox>
          <TipsVideoPlayer
            tip={withoutFile(tip)}
            overlays={getTipVideoOverlays(tip).filter((other) => other.cid !== cid)}
            requestedTime={time}
            onChange={setTime}
            hasControlsBelow
          >
            {time >= startPos && time <= endPos && (
              <OverlayLayoutRenderer
                overlay={overlay}
                onEditTextChange={(value) => onChange({ ...overlay, content: { ...content, value } })}
              />
            )}
          </TipsVideoPlayer>
        </FilmBox>
        <LayoutModelChooser
          models={models}
          activeModel={content?.layoutModel}
          onChoose={(layoutModel) => {
            // The spread keeps the written words and replaces only the look.
            onChange({ ...overlay, content: { ...content, layoutModel } });
            // There the author sees it.
            if (time < startPos || time > endPos) setTime(startPos);
          }}
        />
        <EditStrip
          duration={stripDuration}
          range={[startPos, endPos]}
          step={step}
          time={time}
          overlays={getTipVideoOverlays(getTipsWithOverlay(tip, overlay))}
          selectedCid={cid}
          onTimeFinish={setTime}
          onRangeFinish={(range) => setTime(onRangeChange(range))}
        >
          <TimelinePartsBar tip={tip} />
        </EditStrip>
        <Text style={styles.help}>{say('helpText')}</Text>
        {onRemove && (
          <View style={styles.remove}>
            <APPLabelButtonDWQ
              variant="primary-danger"
              size="large"
              LeadingIcon={TrashIcon}
              label={say('delete')}
              onPress={ask}
            />
          </View>
        )}
      </KeyboardScrollView>
    </View>
  );
};

/**
 * The page is as dark as the header in its default mode, hence the white help text.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.text },
  help: { padding: 16, ...Look.type.hint, textAlign: 'center', color: 'white' },
  remove: { alignItems: 'center', paddingBottom: 24 },
});
