/*
 * Shows ongoing, upcoming and finished sessions as lists with a heading for each day. Each
 * exported list reads its sessions with its own selector and hands them to SessionVerticalList,
 * which groups them by day, turns the groups into sections and draws a SessionItem per session.
 * The lists otherwise differ in the texts they show when empty, and in that finished sessions are
 * passed on as disabled.
 */
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { EmptyList } from '@/common/page/messages/EmptyList';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { isDesktop } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { LessonSession } from '@/core/model/records/tracks';
import {
  formatSessionsForSectionList,
  groupSessionsByDay,
  type SessionsById,
} from '@/core/model/session/codes';
import { getFinishedSessions, getOngoingSessions, getUpcomingSessions } from '@/core/model/session/sessions';
import { useAppSelector } from '@/core/store/hooks';
import { MapPinIcon } from '@/design-system/icons/general/MapPinIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { TvlSessionsIcon } from '@/design-system/icons/product/TvlSessionsIcon';
import { Look } from '@/design-system/tokens/look';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { SessionItem } from './SessionItem';

/** Named where it changes from one session to the next. */
const Place = ({ session: { onsite, location } }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // The icon follows `onsite` alone, while the words follow the location: its name, or else its
  // room, or else the text for remote sessions. `||` skips empty strings on the way.
  const Icon = onsite ? MapPinIcon : VideoCameraIcon;
  return (
    <View style={styles.place}>
      <Icon size={18} color={mainColor} />
      <Text style={[styles.placeText, { color: mainColor }]}>
        {location?.name || location?.room || t('global-user:lessonsSessions.locationRemoteName')}
      </Text>
    </View>
  );
};

const Empty = ({ tab }: { readonly tab: string }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // For "ongoing" the keys become `global-user:session.ongoing.emptyLabels.primary` and
  // `.secondary`. Another tab name needs both texts in the translations.
  const texts = `global-user:session.${tab}.emptyLabels`;
  return (
    <View style={styles.empty}>
      <TvlSessionsIcon size={72} color={mainColor} />
      <Text role="heading" aria-level={2} style={styles.emptyTitle}>
        {t(`${texts}.primary`)}
      </Text>
      <Text style={styles.emptyText}>{t(`${texts}.secondary`)}</Text>
    </View>
  );
};

interface SessionVerticalListProps {
  /**
   * Not shown itself: it is a part of the translation keys in `Empty`.
   */
  readonly tab: string;
  readonly sessions: SessionsById;
  readonly isDisabled?: boolean;
}

/**
 * The heading above the cards tells the day, which is why SessionItem is used without `hasDate`
 * and shows the time alone.
 */
const SessionVerticalList = ({ tab, sessions, isDisabled }: SessionVerticalListProps) => {
  const language = useLanguage();
  const mainColor = useAppSelector(getMainColor);
  // Outside the desktop layout the list paints the page background itself.
  const isInCard = useAppSelector(isDesktop);
  // The sections carry what the list reads further down: a title, which draws no heading when
  // empty, and on the items `displayRoom`, which puts a Place above the card.
  const sections = formatSessionsForSectionList(groupSessionsByDay(sessions, 'L', language));
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ _id }) => _id}
      stickySectionHeadersEnabled={false}
      bounces={false}
      renderSectionHeader={({ section: { title } }) =>
        title ? (
          <View style={styles.day}>
            <TitleWithShowMore title={title} color={mainColor} />
          </View>
        ) : null
      }
      renderItem={({ item }) => (
        <View style={styles.item}>
          {item.displayRoom && <Place session={item} />}
          <SessionItem session={item} isDisabled={isDisabled} />
        </View>
      )}
      ListEmptyComponent={
        <EmptyList>
          <Empty tab={tab} />
        </EmptyList>
      }
      style={!isInCard && styles.list}
      contentContainerStyle={styles.content}
    />
  );
};

/**
 * The selector hook is called right in the props. That keeps to the rules of hooks, as it runs
 * unconditionally on each render.
 */
export const OngoingSessionList = () => (
  <SessionVerticalList tab="ongoing" sessions={useAppSelector(getOngoingSessions)} />
);
export const UpcomingSessionList = () => (
  <SessionVerticalList tab="upcoming" sessions={useAppSelector(getUpcomingSessions)} />
);
/**
 * `isDisabled` flattens the cards and closes them to everybody but their presenters.
 */
export const FinishedSessionList = () => (
  <SessionVerticalList tab="finished" sessions={useAppSelector(getFinishedSessions)} isDisabled />
);

/**
 * `flexGrow` on `content` lets an empty list fill the height, so that its message can stand in the
 * middle; a long list still grows past the screen and scrolls. The wide bottom padding lets the
 * last card scroll clear of the lower edge.
 */
const styles = StyleSheet.create({
  list: { backgroundColor: Look.color.page },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 88 },
  day: { marginTop: 16 },
  item: { marginTop: 10, gap: 8 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  placeText: { flexShrink: 1, ...Look.type.text },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  emptyTitle: {
    maxWidth: 330,
    marginTop: 8,
    ...Look.type.title,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.text,
  },
  emptyText: { maxWidth: 330, ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
