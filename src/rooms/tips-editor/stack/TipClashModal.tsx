/*
 * Asks what shall become of local changes that clash with what happened to the tip elsewhere. A
 * deleted tip can be kept as a new one or given up; for any other clash the author picks a
 * version. Closing either dialog leaves the editor and decides nothing.
 */
import { VersionModal } from '@/common/dialogs/VersionModal';
import { closeTipsEdition, goToEditTips } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { chooseTipVersion, dropTipChanges, keepAsNewTip } from '@/core/learner-api/tips-writing/tipChoices';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { useTranslate } from '@/i18n/useTranslate';

interface TipClashModalProps {
  readonly tipCid: string;
  readonly clash: NonNullable<EditableTip['clash']>;
}

/** The tip was changed or deleted on another device while changes waited here. Whoever closes it is asked the next time. */
export const TipClashModal = ({ tipCid, clash }: TipClashModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const leave = () => dispatch(closeTipsEdition());
  // On confirming, the inner dispatch of keepAsNewTip has to run first: what it returns is the cid
  // with which the editor is then opened.
  if (clash === 'deleted')
    return (
      <AppConfirmModal
        isVisible
        mainColor={mainColor}
        onClose={leave}
        title={t('global-user:copies.deleted')}
        description={t('global-user:copies.keepIt')}
        confirmBtnLabel={t('global-user:copies.asNew')}
        closeBtnLabel={t('global-user:copies.discard')}
        onConfirm={() => dispatch(goToEditTips({ tipsCid: dispatch(keepAsNewTip(tipCid)) }))}
        onCancel={() => {
          // The editor is told to close before the changes go, as a tip deleted elsewhere may have
          // nothing left to show without them.
          leave();
          dispatch(dropTipChanges(tipCid));
        }}
      />
    );
  return <VersionModal onChoose={(version) => dispatch(chooseTipVersion(tipCid, version))} onClose={leave} />;
};
