import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { goToEditTipsHome } from '@/common/navigation/navigationThunks';
import { editTip } from '@/core/learner-api/tips-writing/editTipActions';
import type { Ms } from '@/core/model/records/common';
import type { Tip } from '@/core/model/records/tips';
import { getTipsTimeline } from '@/core/model/tip/timeline';
import type { EditableTip } from '@/core/store/state/tips';
import type { Thunk } from '@/core/store/types';

/** What the author made of a film, where readers still see the one file that it was. */
export const withoutFile = <SomeTip extends Tip>(tip: SomeTip): SomeTip => {
  const [video, ...others] = tip.notion?.video ?? [];
  if (!tip.notion || !video || !getTipsTimeline(tip).length) return tip;
  const { value: _file, ...cut } = video;
  return { ...tip, notion: { ...tip.notion, video: [cut, ...others] } };
};

/** Changes the film, and goes back to it where the change can be seen. */
export const editFilm =
  (tipCid: string, change: (tip: EditableTip) => EditableTip, markerPosition?: Ms): Thunk =>
  (dispatch) => {
    dispatch(editTip(tipCid, (tip) => withoutFile(change(tip))));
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
