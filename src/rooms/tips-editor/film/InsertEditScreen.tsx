/*
 * Edits one text that stands while the film waits, either the one named by insertId or a new one
 * at markerPosition. The insert is a draft in local state, and withInsert puts it into the tip on
 * each render, so FilmTextEditor shows the film as it would become. Saving and removing pass
 * editFilm a function of the current tip instead of the rendered one.
 */
import { useState } from 'react';
import { goToEditTipsHome } from '@/common/navigation/navigationThunks';
import type { ScreenProps } from '@/common/navigation/screenParams';
import type { Ms } from '@/core/model/records/common';
import { getTipVideoOverlays } from '@/core/model/tip/getters';
import { getTipVideoDuration } from '@/core/model/tip/timeline';
import { useAppDispatch } from '@/core/store/hooks';
import { useEditedTip } from '../stack/editionContext';
import { editFilm } from './editFilm';
import { FilmTextEditor } from './FilmTextEditor';
import { createInsert, findInsert, finishInsert, moveInsert, withInsert, withoutInsert } from './insertEdits';
import { INSERT_MODELS } from './LayoutModelChooser';
import { LEAD_IN } from './OverlayEditScreen';
import { SECOND } from './strip';

/** An insert can be drawn beyond the end of the film. */
const ROOM: Ms = 6000;

/** A text on a picture that stands still while the film waits. */
export const InsertEditScreen = ({ route: { params = {} } }: ScreenProps<'EditVideoInsert'>) => {
  const { insertId, markerPosition } = params;
  const dispatch = useAppDispatch();
  const tip = useEditedTip();
  const known = findInsert(
    tip,
    getTipVideoOverlays(tip).find(({ cid }) => cid === insertId),
  );
  // The initialiser runs at the first render, so a tip that changes later doesn't overwrite the
  // draft.
  const [insert, setInsert] = useState(() => known ?? createInsert(tip, markerPosition ?? 0));
  const edited = withInsert(tip, insert);
  const { overlay } = insert;
  return (
    <FilmTextEditor
      kind="inserts"
      tip={edited}
      overlay={overlay}
      models={INSERT_MODELS}
      stripDuration={getTipVideoDuration(edited) + ROOM}
      step={SECOND}
      onChange={(changed) => setInsert({ ...insert, overlay: changed })}
      onRangeChange={(range) => {
        // The move starts from the tip without the draft in it. The start that goes back to the
        // editor is read from the moved insert, so it is the place moveInsert settled on and not
        // the one asked for.
        const moved = moveInsert(tip, insert, range);
        setInsert(moved);
        return moved.overlay.startPos ?? 0;
      }}
      onValidate={() =>
        dispatch(
          editFilm(
            tip.cid,
            (current) => finishInsert(current, insert),
            Math.max(0, (overlay.startPos ?? 0) - LEAD_IN),
          ),
        )
      }
      onClose={() => dispatch(goToEditTipsHome(tip.cid, markerPosition))}
      onRemove={
        known
          ? () =>
              dispatch(editFilm(tip.cid, (current) => withoutInsert(current, known), known.overlay.startPos))
          : undefined
      }
    />
  );
};
