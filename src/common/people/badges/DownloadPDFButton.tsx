/*
 * Offers one certificate for download and shows that it is on its way. A press fetches the PDF
 * with the user's token and member id from the store, then passes it to handOverPdf, which has one
 * version for browsers and one for phones. Any error thrown by either step ends in a toast.
 */
import { useState } from 'react';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { BadgeRule } from '@/core/model/records/organisation';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { DownloadSimpleIcon } from '@/design-system/icons/general/DownloadSimpleIcon';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import type { ControlSize } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { fetchCertificate } from './certificateRequest';
import { handOverPdf } from './handOverPdf';

interface DownloadPDFButtonProps {
  readonly badge: BadgeRule;
  readonly size: ControlSize;
}

/** Brings a certificate as a file: browsers save it, phones offer to share it. */
export const DownloadPDFButton = ({ badge, size }: DownloadPDFButtonProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const token = useAppSelector(({ userProfile }) => userProfile.token);
  const ownerMemberId = useAppSelector(getCurrentOwnerMemberId);
  const [isBusy, setIsBusy] = useState(false);

  const download = async (): Promise<void> => {
    setIsBusy(true);
    try {
      const file = await fetchCertificate({ ruleId: badge._id, token, ownerMemberId });
      // A missing or empty name falls back to the translated word for a certificate, so the file
      // is never called just ".pdf".
      await handOverPdf(file, `${badge.name || t('global-user:certificate')}.pdf`);
    } catch {
      // On phones, handOverPdf catches its own sharing errors and shows a toast for them, so they
      // do not bring up a second one here.
      defaultErrorToast();
    }
    // Reached after success and failure alike, since the catch does not throw again; otherwise the
    // button would go on loading after an error.
    setIsBusy(false);
  };
  return (
    <APPLabelButtonDWQ
      size={size}
      variant="secondary-default"
      color={mainColor}
      LeadingIcon={DownloadSimpleIcon}
      label={t('global-user:download')}
      accessibilityLabel={`${t('global-user:download')} ${badge.name ?? ''}`}
      isLoading={isBusy}
      onPress={download}
    />
  );
};
