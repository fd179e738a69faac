import { goToEditTipsHome } from '@/app/navigation/navigationThunks';
import { hidePortal, PORTALS, showPortal } from '@/modals/portals/portals';
import type { Ms } from '@/model/records/common';
import type { EditableTip } from '@/store/state/tips';
import type { Thunk } from '@/store/types';
import { editTip } from '../editTipActions';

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
