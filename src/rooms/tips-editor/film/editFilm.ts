import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { goToEditTipsHome } from '@/common/navigation/navigationThunks';
import { editTip } from '@/core/learner-api/tips-writing/editTipActions';
import type { Ms } from '@/core/model/records/common';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';

/** Changes the film, and goes back to it where the change can be seen. */
export const editFilm =
  (tipCid: string, change: (tip: EditableTip) => EditableTip, markerPosition?: Ms): Thunk =>
  (dispatch) => {
    dispatch(
      editTip(tipCid, (tip) => {
        const changed = change(tip);
        const [video, ...others] = changed.notion?.video ?? [];
        // A file that was played as it is no longer shows what the author made of it.
        const { value: _file, ...cut } = video ?? {};
        return {
          ...changed,
          ...(changed.notion && { notion: { ...changed.notion, video: [cut, ...others] } }),
        };
      }),
    );
    dispatch(goToEditTipsHome(tipCid, markerPosition));
  };

interface Question {
  readonly text: string;
  readonly confirmBtnText: string;
  readonly onConfirm: () => void;
}

/** Asks before something is lost. */
export const askBefore =
  ({ text, confirmBtnText, onConfirm }: Question): Thunk =>
  (dispatch) => {
    const close = (): void => {
      dispatch(hidePortal(PORTALS.DELETION_MODAL));
    };
    const confirm = (): void => {
      close();
      onConfirm();
    };
    dispatch(
      showPortal(PORTALS.DELETION_MODAL, { text, confirmBtnText, onConfirm: confirm, onClose: close }),
    );
  };
