/*
 * Presents what a code stands for and, once confirmed, closes and navigates to the screen for that
 * kind of content. The kind in found.type decides the title, the picture, the button label and the
 * destination. A lesson held back by nothing but its code is also started before its page opens.
 * Confirming calls both onClose and onOpened, while closing calls onClose alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { useKnownRecords } from '@/common/navigation/lesson/useKnownRecords';
import {
  goToLessonSession,
  goToStartLesson,
  goToTrack,
  goToViewProductSheet,
} from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { getLessonImage } from '@/core/model/lesson/getters';
import { getLessonLock } from '@/core/model/lesson/lock';
import { getTipCoverImageUrl, getTipTitle } from '@/core/model/tip/getters';
import { getTrackImage } from '@/core/model/track/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import type { FoundContent } from './contentByCode';

interface FoundContentDialogProps {
  readonly found: FoundContent;
  readonly onClose: () => void;
  readonly onOpened?: () => void;
}

/**
 * A session falls to the default branch with lessons, because it is shown under the title and
 * image of its lesson. A new kind that has no lesson would fail the type check there, so it needs
 * a case of its own.
 */
const describeContent = (
  found: FoundContent,
): { readonly title?: string; readonly image?: string | null } => {
  switch (found.type) {
    case 'productSheet':
      return { title: getTipTitle(found.productSheet), image: getTipCoverImageUrl(found.productSheet) };
    case 'track':
      return { title: found.track.title, image: getTrackImage(found.track, 'site') };
    default:
      return { title: found.lesson.title, image: getLessonImage(found.lesson, 'site') };
  }
};

/** Shows what a code stands for, and offers to open it. */
export const FoundContentDialog = ({ found, onClose, onOpened }: FoundContentDialogProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const user = useAppSelector(({ userProfile }) => userProfile);
  // Matters for plain lessons alone: the dialog counts as loading until the records are known.
  // Sessions, tracks and sheets can be confirmed without them.
  const areRecordsKnown = useKnownRecords('ordinary');
  // found is never reassigned, so TypeScript narrows it through this constant, and open can read
  // found.productSheet after testing isSheet.
  const isSheet = found.type === 'productSheet';
  // A code opens no lesson that waits for something else.
  const isUnlocked = useAppSelector(
    (state) => found.type === 'lesson' && (getLessonLock(state, found.lesson)?.reason ?? 'code') === 'code',
  );
  const { title, image } = describeContent(found);

  // For a lesson without a lock the reason is undefined and falls back to 'code', so isUnlocked is
  // true, as it is for a lock whose reason is 'code'. Any other reason makes it false: startLesson
  // is skipped, but the start page still opens.
  const open = (): void => {
    // Closing comes first, so that the dialog is dismissed before the next screen opens. This
    // closure keeps its own found, even if the parent clears its value now.
    onClose();
    if (isSheet) {
      dispatch(goToViewProductSheet(found.productSheet.cid));
    } else if (found.type === 'track') {
      dispatch(goToTrack(found.track._id));
    } else if (found.type === 'session') {
      const { lesson, session } = found;
      dispatch(goToLessonSession({ lessonId: lesson._id, sessionId: session._id, forceRegister: true }));
    } else {
      // Its record keeps the lesson unlocked.
      if (isUnlocked) dispatch(startLesson(user, found.lesson));
      dispatch(goToStartLesson(found.lesson._id));
    }
    // Comes after the navigation has been dispatched, so a caller that leaves on this signal
    // doesn't do so before it.
    onOpened?.();
  };
  // A session adds up to two lines below the title: its room, or the location's name when there is
  // no room, and its start in the user's language. The filter drops a missing part, so no blank
  // line remains.
  return (
    <AppConfirmModal
      isVisible
      mainColor={mainColor}
      title={() => (
        <View style={styles.content}>
          {image ? <CachedImage url={image} style={styles.image} /> : null}
          {(isUnlocked || found.type === 'session') && (
            <Text style={styles.text}>
              {t(found.type === 'session' ? 'global-user:scan.unlockSession' : 'global-user:scan.unlock')}
            </Text>
          )}
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {found.type === 'session' && (
            <Text style={styles.text}>
              {[
                found.session.location?.room ?? found.session.location?.name,
                found.session.startDate &&
                  dayjs(found.session.startDate).locale(getLanguage()).format('LLLL'),
              ]
                .filter(Boolean)
                .join('\n')}
            </Text>
          )}
        </View>
      )}
      confirmBtnLabel={t(
        isSheet
          ? 'global-user:productSheets.viewProductSheet'
          : 'global-user:lesson.startPage.standard.start',
      )}
      closeBtnLabel={t('global-user:cancel')}
      isLoading={found.type === 'lesson' && !areRecordsKnown}
      onConfirm={open}
      onClose={onClose}
    />
  );
};

/**
 * The weight follows the spread of the type token, so that bold wins over a weight the token may
 * carry.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 10 },
  image: { width: 140, height: 140, borderRadius: Look.corner.card },
  title: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
