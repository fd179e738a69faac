/*
 * Edits one text over the moving picture, either the one named by overlayId or a new one placed
 * near markerPosition. The draft stays in local state, and FilmTextEditor gets it beside the
 * unchanged tip. On saving, the draft is merged into the current tip through editFilm, and the
 * position passed along lies up to LEAD_IN before the text, but not below 0.
 */
import { useState } from 'react';
import { goToEditTipsHome } from '@/common/navigation/navigationThunks';
import type { ScreenProps } from '@/common/navigation/screenParams';
import type { Ms } from '@/core/model/records/common';
import { getTipVideoOverlays } from '@/core/model/tip/getters';
import { getTipVideoDuration } from '@/core/model/tip/timeline';
import { getTipsWithOverlay, withVideoMetaData } from '@/core/model/tip/timelineEditing';
import { createTipOverlay } from '@/core/model/tip/tipVideo';
import { useAppDispatch } from '@/core/store/hooks';
import { useEditedTip } from '../stack/editionContext';
import { editFilm } from './editFilm';
import { FilmTextEditor } from './FilmTextEditor';
import { OVERLAY_MODELS } from './LayoutModelChooser';

const USUAL_LENGTH: Ms = 3000;
/** How much of the film before a change is shown again. */
export const LEAD_IN: Ms = 1000;

/** A text over the moving picture. */
export const OverlayEditScreen = ({ route: { params = {} } }: ScreenProps<'EditVideoOverlay'>) => {
  const { overlayId, markerPosition } = params;
  const dispatch = useAppDispatch();
  const tip = useEditedTip();
  const duration = getTipVideoDuration(tip);
  // Undefined for a new text, which also leaves the editor without onRemove.
  const known = getTipVideoOverlays(tip).find(({ cid }) => cid === overlayId);
  const [overlay, setOverlay] = useState(() => {
    if (known) return known;
    // A text at the very end would never show.
    const start = Math.max(0, Math.min(markerPosition ?? 0, duration - LEAD_IN));
    // In a film of 10000 with the marker at 9800, the start is pulled back to 9000 and the end cut
    // to 10000. In a film of 500 the start is held at 0 and the text lasts the whole 500.
    return createTipOverlay(start, Math.min(duration, start + USUAL_LENGTH));
  });
  return (
    <FilmTextEditor
      kind="overlays"
      tip={tip}
      overlay={overlay}
      models={OVERLAY_MODELS}
      stripDuration={duration}
      onChange={setOverlay}
      onRangeChange={([startPos, endPos]) => {
        // The range is taken as it comes, so the start goes back unchanged.
        setOverlay({ ...overlay, startPos, endPos });
        return startPos;
      }}
      onValidate={() =>
        dispatch(
          editFilm(
            tip.cid,
            (current) => getTipsWithOverlay(current, overlay),
            Math.max(0, (overlay.startPos ?? 0) - LEAD_IN),
          ),
        )
      }
      onClose={() => dispatch(goToEditTipsHome(tip.cid, markerPosition))}
      onRemove={
        known &&
        (() =>
          dispatch(
            editFilm(
              tip.cid,
              (current) =>
                withVideoMetaData(current, {
                  overlays: getTipVideoOverlays(current).filter(({ cid }) => cid !== known.cid),
                }),
              markerPosition,
            ),
          ))
      }
    />
  );
};
