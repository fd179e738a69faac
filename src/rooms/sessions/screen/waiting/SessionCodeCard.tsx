/*
 * Gives learners two ways into a session: an access code to read or copy, and a QR code that holds
 * the session's link. The card shows the code with a button, and the button opens a modal that
 * repeats the code above the QR image. getSessionLink builds the encoded text from the app's
 * address and the ids in the session.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getAppUrl } from '@/core/context/appParamsSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { LessonSession } from '@/core/model/records/tracks';
import { getSessionCodeByType } from '@/core/model/session/codes';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { LockSimpleOpenIcon } from '@/design-system/icons/general/LockSimpleOpenIcon';
import { TvlQrCodeIcon } from '@/design-system/icons/product/TvlQrCodeIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { QrCode } from './QrCode';

/** Whoever follows the link is in the session, registered. */
const getSessionLink = (appUrl: string, { _id, _lessonId, _ownerMemberId }: LessonSession): string =>
  `${appUrl}/logged/home/capsule/${_lessonId}/session/${_id}?userId=${_ownerMemberId ?? ''}&forceRegister=true`;

/**
 * Used on the card and in the modal, so both show the same code in the same form.
 */
const Code = ({ session }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  // Shown in capitals, so ab12c appears as AB12C. Without an access code the optional call gives
  // undefined, and the row keeps its icon and label with nothing behind them.
  const code = getSessionCodeByType(session, 'access');
  return (
    <View style={styles.row}>
      <LockSimpleOpenIcon size={22} color={Look.color.hint} />
      <Text style={styles.label}>{t('global-user:session.code')}</Text>
      <Text selectable style={styles.code}>
        {code?.toUpperCase()}
      </Text>
    </View>
  );
};

/** How learners find into the session: a code to type, and one to scan. */
export const SessionCodeCard = ({ session }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Start of the link in the QR code. A slash is added right after it, so the value must not end
  // with one; lesson L1 and session S1 then continue it with capsule/L1/session/S1 in the path.
  const appUrl = useAppSelector(getAppUrl);
  // Decides whether the modal is mounted at all, not just whether it is visible. QrCode works out
  // its whole grid while rendering, so nothing is computed before the first opening.
  const [isOpen, setIsOpen] = useState(false);
  // Serves as the button's text and as the spoken name of the QR image.
  const label = t('global-user:session.displayQRCode');
  return (
    <View style={styles.card}>
      <Code session={session} />
      <APPLabelButtonDWQ
        size="medium"
        variant="secondary-default"
        color={mainColor}
        LeadingIcon={TvlQrCodeIcon}
        label={label}
        onPress={() => setIsOpen(true)}
        style={styles.wide}
      />
      {isOpen && (
        <AppModal isVisible onClose={() => setIsOpen(false)} style={styles.modal}>
          <DialogContent style={styles.content}>
            <Code session={session} />
            <QrCode text={getSessionLink(appUrl, session)} size={260} label={label} />
            <APPLabelButtonDWQ
              size="medium"
              variant="ghost-default"
              color={mainColor}
              label={t('global-user:close')}
              onPress={() => setIsOpen(false)}
            />
          </DialogContent>
        </AppModal>
      )}
    </View>
  );
};

/**
 * The growing, right-aligned code sits at the far end of its row and wraps below the label when
 * space is short. In the modal, the 260 wide QR image and 24 of padding on each side take 308,
 * which fits the maximum of 340.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: Look.corner.card, backgroundColor: 'white' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  label: { ...Look.type.text, color: Look.color.hint },
  code: {
    flexGrow: 1,
    marginStart: 12,
    ...Look.type.headline,
    fontWeight: 'bold',
    letterSpacing: 2,
    textAlign: 'right',
    color: Look.color.text,
  },
  modal: { maxWidth: 340 },
  content: { alignItems: 'center', gap: 16, padding: 24 },
  wide: { width: '100%' },
});
