/*
 * Lets one part of a film be cut to another stretch of its file, or removed. The screen finds the
 * part by its id from the route; the editor keeps the chosen range as local state, which feeds
 * both the strip and a preview film made of that part alone. The stored tip isn't touched until
 * validation or a confirmed removal, and both go through editFilm, which then returns to the film
 * at the place where the part starts. Closing drops the range.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { goToEditTipsHome } from '@/common/navigation/navigationThunks';
import type { ScreenProps } from '@/common/navigation/screenParams';
import type { Ms } from '@/core/model/records/common';
import type { TipTimelinePart } from '@/core/model/records/tips';
import { getTipsAssetFromTimelinePart, getTipsTimeline, placeParts } from '@/core/model/tip/timeline';
import {
  getTipsWithCollapsedData,
  getTipsWithEditedTimelinePart,
  getTipsWithoutTimelinePart,
  withVideoMetaData,
} from '@/core/model/tip/timelineEditing';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TipsVideoPlayer } from '@/rooms/tips/film/TipsVideoPlayer';
import { useEditedTip } from '../stack/editionContext';
import { EditorHeader } from './EditorHeader';
import { EditStrip } from './EditStrip';
import { askBefore, editFilm } from './editFilm';
import { FilmBox } from './FilmBox';
import { FramesRow } from './FramesRow';
import { MARKER_COLOR, type Range, SECOND } from './strip';

/**
 * Where the part begins in the whole film, not in its file: after a first part of 4,000 ms the
 * next one starts at 4,000. A part that isn't found gives 0.
 */
const getStart = (tip: EditableTip, { cid }: TipTimelinePart): Ms =>
  placeParts(getTipsTimeline(tip)).find(({ part }) => part.cid === cid)?.start ?? 0;

const TrimEditor = ({ tip, part }: { readonly tip: EditableTip; readonly part: TipTimelinePart }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const asset = getTipsAssetFromTimelinePart(tip, part);
  const frames = useAppSelector(({ memberTips }) => memberTips.frames.get(asset?.cid ?? '')) ?? [];
  // Without its asset the file counts as 0 long, and validating is disabled.
  const length = asset?.duration ?? 0;
  // An end of 0 counts as unset too, so the range then runs to the end of the file. The part is
  // read on the first render alone.
  const [range, setRange] = useState<Range>([part.startPos ?? 0, part.endPos || length]);
  const [startPos, endPos] = range;
  // Counted from the start of the trimmed part, as the preview plays nothing else.
  const [time, setTime] = useState<Ms>(0);
  // The duration has to follow the two ends, since the preview and the saved part both take it
  // from here.
  const trimmed = { ...part, startPos, endPos, duration: endPos - startPos };
  const close = () => dispatch(goToEditTipsHome(tip.cid));

  /** The film shows where it is being cut. */
  const trim = ([start, markedEnd]: Range): void => {
    // The last second of a file is seldom a whole one.
    const end = Math.min(markedEnd, length);
    // This handles both the change and the finish of a range; a finish with the range already set
    // must not move the preview.
    if (start === startPos && end === endPos) return;
    setRange([start, end]);
    // With [2000, 7000], an end moved to 6000 shows the preview at 4000, its new end; a moved
    // start shows it at 0.
    setTime(start === startPos ? end - start : 0);
  };

  // The start is taken from the tip of this render, where the part still stands, while the change
  // works on the tip it is given.
  const remove = (): void => {
    dispatch(
      editFilm(
        tip.cid,
        (current) => getTipsWithCollapsedData(getTipsWithoutTimelinePart(current, part)),
        getStart(tip, part),
      ),
    );
  };
  return (
    <View style={styles.page}>
      <EditorHeader
        title={t('global-user:tipsEdit.timeline.headerTitle')}
        onClose={close}
        disableValidate={!asset}
        onValidate={() =>
          dispatch(
            editFilm(
              tip.cid,
              (current) => getTipsWithEditedTimelinePart(current, trimmed),
              getStart(tip, part),
            ),
          )
        }
      />
      <ScrollView bounces={false}>
        <FilmBox>
          {/* What is left of the part, played by itself. */}
          <TipsVideoPlayer
            hasControlsBelow
            requestedTime={time}
            onChange={setTime}
            tip={withVideoMetaData(
              { ...tip, notion: undefined },
              {
                assets: asset ? [asset] : [],
                timeline: [trimmed],
              },
            )}
          />
        </FilmBox>
        <EditStrip
          duration={length}
          range={range}
          step={SECOND}
          color={MARKER_COLOR}
          onRangeChange={trim}
          onRangeFinish={trim}
        >
          <FramesRow frames={frames as readonly string[]} />
        </EditStrip>
        <Text style={styles.help}>{t('global-user:tipsEdit.assets.trimHelpText')}</Text>
        {getTipsTimeline(tip).length > 1 && (
          <View style={styles.remove}>
            <APPLabelButtonDWQ
              variant="primary-danger"
              size="large"
              LeadingIcon={TrashIcon}
              label={t('global-user:tipsEdit.assets.deleteSequence')}
              onPress={() =>
                dispatch(
                  askBefore({
                    text: t('global-user:tipsEdit.assets.deleteWarning'),
                    confirmBtnText: t('global-user:delete'),
                    onConfirm: remove,
                  }),
                )
              }
            />
          </View>
        )}
      </ScrollView>
    </View>
  );
};

/** Which stretch of its file a part of the film plays. */
export const TrimScreen = ({ route: { params = {} } }: ScreenProps<'EditVideoTimeline'>) => {
  const tip = useEditedTip();
  // No id or an unknown one finds nothing, and nothing is drawn.
  const part = getTipsTimeline(tip).find(({ cid }) => cid === params.timelinePartId);
  // The key gives another part a new editor, as range and time would otherwise stay those of the
  // part before.
  return part ? <TrimEditor key={part.cid} tip={tip} part={part} /> : null;
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.text },
  help: { padding: 16, ...Look.type.hint, textAlign: 'center', color: 'white' },
  remove: { alignItems: 'center', paddingBottom: 24 },
});
