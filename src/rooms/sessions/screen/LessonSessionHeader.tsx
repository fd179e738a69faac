/*
 * Draws the bar above a session, with the way out on the left, the title in the middle and the
 * comments on the right. Leaving takes two paths: a learner's press closes the lesson directly,
 * while a presenter's press only opens a dialog, and confirming that closes the lesson. The
 * comments are loaded apart from the bar, which does not wait for them.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { areCommentsAllowed } from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Id } from '@/core/model/records/common';
import type { LessonSession } from '@/core/model/records/tracks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { Look } from '@/design-system/tokens/look';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { useBackButton } from '@/rooms/player/stack/useBackButton';
import { describeSessionDate, isDateInTitle } from './sessionDate';

/** The session goes on without it: it comes when it is there. */
const SessionComments = lazyExtra<{ readonly sessionId: Id }>(() => import('./SessionComments'));

/**
 * Lesson and session may both be undefined while they load. The bar is drawn all the same, so that
 * there is a way out from the start.
 */
interface LessonSessionHeaderProps {
  readonly lesson: DecoratedLesson | undefined;
  readonly session: LessonSession | undefined;
  /** Presenters are asked before they leave a room full of people. */
  readonly isPresenter: boolean;
}

/** What a session is about, the way out of it, and what its people write to each other. */
export const LessonSessionHeader = ({ lesson, session, isPresenter }: LessonSessionHeaderProps) => {
  const t = useTranslate();
  const language = useLanguage();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const isLarge = useAppSelector(isLargeScreen);
  const canComment = useAppSelector(areCommentsAllowed);
  const [isAsking, setIsAsking] = useState(false);

  // Serves the learner's press and the dialog's confirmation alike. Where no dialog is open,
  // setting false changes nothing.
  const leave = (): void => {
    setIsAsking(false);
    dispatch(closeLesson());
  };
  const ask = (): void => setIsAsking(true);
  // Only presenters hand over a question for the back button. The choice is made in the argument,
  // as the hook itself has to be called on each render.
  useBackButton(isPresenter ? ask : undefined);
  // Follows the title on large screens only, and only if the title does not name the date already;
  // otherwise it would be read twice.
  const date = describeSessionDate(session, language);
  // With || an empty session title gives way to the lesson's as well, which ?? would not do. The
  // last '' makes sure that the date check gets a string.
  const title = session?.title || lesson?.title || '';
  // The comments need a session id. Without a session, or with comments switched off, an empty
  // view of the same style takes their place, so that the title does not spread to the right edge.
  return (
    <View style={[styles.bar, { backgroundColor: mainColor }]}>
      <Pressable
        role="button"
        onPress={isPresenter ? ask : leave}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <ArrowLeftIcon size={20} color={mainColorText} />
        <Text style={[styles.label, { color: mainColorText }]}>{t('global-user:quit')}</Text>
      </Pressable>
      <Text role="heading" aria-level={1} numberOfLines={1} style={[styles.title, { color: mainColorText }]}>
        {title}
        {isLarge && date && !isDateInTitle(title, session, language) ? ` - ${date}` : ''}
      </Text>
      {session && canComment ? (
        <View style={[styles.button, styles.end]}>
          <SessionComments sessionId={session._id} />
        </View>
      ) : (
        <View style={styles.button} />
      )}
      <AppConfirmModal
        isVisible={isAsking}
        mainColor={mainColor}
        title={t('global-user:session.leaveModal.title')}
        description={t('global-user:session.leaveModal.description')}
        confirmBtnLabel={t('global-user:session.leaveModal.confirmBtnLabel')}
        closeBtnLabel={t('global-user:session.leaveModal.closeBtnLabel')}
        onConfirm={leave}
        onClose={() => setIsAsking(false)}
      />
    </View>
  );
};

/**
 * Both ends of the bar share `button`, and its minimum width of 84 keeps the centred title near
 * the middle of the bar. The title takes what is left and is cut after one line.
 */
const styles = StyleSheet.create({
  bar: { minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6 },
  button: {
    minWidth: 84,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
  },
  end: { justifyContent: 'flex-end' },
  pressed: { opacity: 0.6 },
  label: { ...Look.type.text, fontWeight: '600' },
  title: { flex: 1, ...Look.type.text, fontWeight: 'bold', textAlign: 'center' },
});
