/*
 * Shows the name of the selected design and lets the reader leave it. A press first checks for
 * unsent work: without any, the selection is cleared at once; otherwise a dialog names the design
 * and clears it only on confirmation.
 */
import { useState } from 'react';
import { getDesignById, getDesignName, getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { clearSelectedParentConfig } from '@/core/store/sessionActions';
import { hasUnsentWork } from '@/core/synchronisation/synchronisation';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { useTranslate } from '@/i18n/useTranslate';
import { LinkItem } from './LinkItem';
import { SettingsCard } from './SettingsCard';

/**
 * The organisation whose colours and contents are shown; pressing it asks for another. Work that waits is only sent from the
 * one in which it was made: who leaves hears of it before.
 */
export const DesignSelect = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // The designs lie in an Immutable collection, while the lookup takes a plain array. The
  // conversion happens inside the selector, so the component compares the design found and not the
  // new array made on each run.
  const design = useAppSelector((state) =>
    getDesignById(state.memberDesign.allDesigns.valueSeq().toArray(), state.appContext.selectedDesign),
  );
  const [isAsking, setIsAsking] = useState(false);
  const leave = (): void => void dispatch(clearSelectedParentConfig());
  const title = t('global-user:parameters.changeTheme');
  const name = getDesignName(design);
  // Unsent work is looked up at the moment of the press, not while rendering, so work that was
  // sent or added in between is taken into account.
  return (
    <SettingsCard title={title}>
      <LinkItem
        text={name}
        Icon={CaretRightIcon}
        onPress={() => (dispatch(hasUnsentWork()) ? setIsAsking(true) : leave())}
      />
      <AppConfirmModal
        isVisible={isAsking}
        mainColor={mainColor}
        title={title}
        description={t('global-user:parameters.unsentWork', { name })}
        onConfirm={leave}
        onClose={() => setIsAsking(false)}
      />
    </SettingsCard>
  );
};
