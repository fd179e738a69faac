/*
 * Draws one session as a card that opens its lesson in that session. The lesson is looked up in
 * the store by the session's `_lessonId`; session, lesson and user together give the status, which
 * colours the role tag and goes on to the status bar. The hooks all stand before the early return,
 * because React needs the same hooks in the same order on each render.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { goToLessonSession } from '@/common/navigation/lesson/routeActions';
import { getLessonPicture } from '@/core/model/lesson/picture';
import { getAllLiveAvailableLessons, sessionActiveLessonSelector } from '@/core/model/lesson/sources';
import type { LessonSession } from '@/core/model/records/tracks';
import * as rules from '@/core/model/session/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TagItem } from '@/design-system/controls/TagItem';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { UsersIcon } from '@/design-system/icons/general/UsersIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import dayjs from '@/i18n/dates';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { hasPlace } from '../registration/participation';
import { useTimed } from '../useTimed';
import { SessionStatusBar } from './SessionStatusBar';
import { getSessionStatus, getStatusColors } from './sessionStatus';

interface SessionItemProps {
  readonly session: LessonSession;
  /** Only presenters can still open it. */
  readonly isDisabled?: boolean;
  /** Where no heading tells the day. */
  readonly hasDate?: boolean;
  /**
   * Comes last in the card's style array, so it can override the card's own look.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/** A session as a card. Without its lesson there is nothing to open, and nothing is shown. */
export const SessionItem = ({ session, isDisabled = false, hasDate = false, style }: SessionItemProps) => {
  const t = useTranslate();
  const language = useLanguage();
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ userProfile }) => userProfile);
  const lesson = useAppSelector((state) => getAllLiveAvailableLessons(state).get(session._lessonId));
  const lessonActive = useAppSelector((state) => sessionActiveLessonSelector(state).get(session._id));
  // Gives undefined while the lesson is unknown, so getSessionStatus is not called without one.
  // The check below covers both and narrows the types for the rest of the component.
  const status = useTimed(() => lesson && getSessionStatus({ session, lesson, user, lessonActive }));
  if (!lesson || !status) return null;

  const isPresenter = rules.isCurrentUserPresenterOnSession(session, user._id);
  // A place in the session comes first: without one there is no role, no tag, and nothing about it
  // in the spoken label. Among those who have a place, presenting takes precedence over being
  // registered.
  const role = hasPlace(session, user)
    ? t(`global-user:session.${isPresenter ? 'presenter' : 'registered'}`)
    : undefined;
  // Decides whether the card can be pressed. The flat look follows `isDisabled` alone, so a
  // presenter's card is flat as well but still opens.
  const isClosed = isDisabled && !isPresenter;
  // `||` rather than `??`, so that an empty title also falls back to that of the lesson.
  const title = session.title || lesson.title;
  // A session without a start date shows when it was created, and one with neither shows a dash.
  // `LT` is the time as the language writes it, and `hasDate` puts the day and the short month
  // before it.
  const begin = session.startDate ?? session.creationDate;
  const time = begin
    ? dayjs(begin)
        .locale(language)
        .format(hasDate ? 'D MMM, LT' : 'LT')
    : '-';
  const registered = rules.getNbRegistered(session);
  // A quota of 0 is shown as no limit. 12 registered with a quota of 30 read "12/30", with a quota
  // of 0 just "12", and when both are 0 the icon and the number are left out.
  const places = rules.getMaxQuota(session);
  return (
    <Pressable
      role="button"
      aria-label={[title, time, role].filter(Boolean).join(', ')}
      disabled={isClosed}
      onPress={() =>
        dispatch(goToLessonSession({ soloMode: true, lessonId: lesson._id, sessionId: session._id }))
      }
      style={({ pressed }) => [
        styles.card,
        isDisabled ? styles.flat : styles.raised,
        pressed && styles.pressed,
        style,
      ]}
    >
      <SessionStatusBar session={session} status={status} user={user} />
      <View style={styles.row}>
        <CachedImage url={getLessonPicture(lesson, 'mobile')} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <View style={styles.facts}>
            <ClockIcon size={14} color={Look.color.hint} />
            <Text style={styles.fact}>{time}</Text>
            {registered + places > 0 && (
              <>
                <UsersIcon size={14} color={Look.color.hint} />
                <Text style={styles.fact}>{places ? `${registered}/${places}` : registered}</Text>
              </>
            )}
            {role && (
              <TagItem
                variant="secondary-client"
                color={getStatusColors(status).text}
                label={role}
                style={styles.tag}
              />
            )}
          </View>
        </View>
      </View>
    </Pressable>
  );
};

/**
 * The card has a transparent border so that `flat`, which only gives it a colour, does not move
 * the content. The automatic margin of `tag` takes up the free width of its line and pushes the
 * role to the end.
 */
const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  flat: { borderColor: Look.color.line },
  raised: Tokens.shadow.soft,
  pressed: { opacity: 0.7 },
  row: { flexDirection: 'row', gap: 14, padding: 12 },
  picture: { width: 56, height: 56, borderRadius: Look.corner.field, backgroundColor: Look.color.softLine },
  texts: { flex: 1, justifyContent: 'space-between', gap: 6 },
  title: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  facts: { minHeight: 24, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
  fact: { marginEnd: 4, ...Look.type.fact, color: Look.color.hint },
  tag: { marginStart: 'auto' },
});
