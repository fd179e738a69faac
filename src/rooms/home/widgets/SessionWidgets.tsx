/*
 * Draws the sessions part of the home page: a banner that counts the live sessions running now,
 * and lists of ongoing and upcoming sessions with two cards each. Both read the store themselves
 * and draw nothing when they have nothing to tell. The lists are first made into pages, which
 * phones hand to PageRow and large screens set side by side as columns. Presses on the banner and
 * on the titles lead to the sessions list.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToSessionsList } from '@/common/navigation/navigationThunks';
import { SESSION_LIST_TABS_ROUTES as TABS } from '@/common/navigation/routes';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getDesign, getMainColor } from '@/core/context/design/designSelectors';
import { getAllLiveAvailableLessons } from '@/core/model/lesson/sources';
import { type SessionsById, sortSessionsByUpcomingDate } from '@/core/model/session/codes';
import {
  getOngoingLiveSessions,
  getOngoingSessions,
  getUpcomingSessions,
} from '@/core/model/session/sessions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TvlLiveIcon } from '@/design-system/icons/product/TvlLiveIcon';
import { Ripple } from '@/design-system/ripple/Ripple';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { SessionItem } from '@/rooms/sessions/lists/SessionItem';
import { canShowLiveSessions } from './homeSessions';
import { GUTTER, PageRow } from './PageRow';

/**
 * Cards for each list; the others are reached through the title's "show more".
 */
const SHOWN = 2;

/** How many live sessions run now for the user. */
const LiveSessionsWidget = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const isLarge = useAppSelector(isLargeScreen);
  // Unlike the lists below, this count does not ask whether the session's lesson is available.
  const count = useAppSelector((state) => getOngoingLiveSessions(state).size);
  // With no session running there is no banner at all, rather than one that starts with 0.
  if (!count) return null;
  return (
    <Pressable
      role="button"
      onPress={() => dispatch(goToSessionsList())}
      style={({ pressed }) => [
        styles.banner,
        { backgroundColor: mainColor },
        isLarge && styles.largeBanner,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.bannerTexts}>
        <Text style={[styles.bannerTitle, { color: mainColorText }]}>
          {`${count} ${t('global-user:liveSession', { count })}`}
        </Text>
        <Text style={[styles.bannerText, { color: mainColorText }]}>
          {t('global-user:liveWidgetDescription')}
        </Text>
      </View>
      <View style={styles.sign}>
        <View style={styles.ripple}>
          <Ripple size={48} color={mainColorText ?? 'white'} />
        </View>
        <TvlLiveIcon size={28} color={mainColorText} />
      </View>
    </Pressable>
  );
};

/** What is on, and what comes next: side by side, on phones one page each. */
const SessionsWidget = () => {
  // React needs the same hooks on every render, so all of them stand before the early return
  // further down.
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const lessons = useAppSelector(getAllLiveAvailableLessons);
  const ongoing = useAppSelector(getOngoingSessions);
  const upcoming = useAppSelector(getUpcomingSessions);

  // Sessions whose lesson is not among the available live ones go before the cut to two, so none
  // of them uses up a card. hasHomeSessions applies the same test; the two have to agree, or
  // SessionsPlace would misjudge whether anything is drawn here.
  const list = (sessions: SessionsById) =>
    sortSessionsByUpcomingDate(sessions.filter(({ _lessonId }) => lessons.has(_lessonId)));
  // An empty list takes its title with it. With five ongoing sessions and no upcoming one, a
  // single block is left: two cards under the first title, over the full width.
  const blocks = [
    { titleKey: 'global-user:registeredSessions.title' as const, tab: TABS.Ongoing, sessions: list(ongoing) },
    { titleKey: 'global-user:upcomingSessions.title' as const, tab: TABS.Upcoming, sessions: list(upcoming) },
  ].filter(({ sessions }) => sessions.length > 0);
  if (!blocks.length) return null;

  // Both layouts share these pages. PageRow finds the main colour itself, while the columns are
  // given it here.
  const pages = blocks.map(({ titleKey, tab, sessions }) => ({
    title: t(titleKey),
    // Each title opens the list on its own tab; the banner names no tab.
    onShowMorePress: () => dispatch(goToSessionsList({ screen: tab })),
    content: (
      <View style={styles.block}>
        {sessions.slice(0, SHOWN).map((session) => (
          <SessionItem key={session._id} session={session} hasDate />
        ))}
      </View>
    ),
  }));
  if (!isLarge) return <PageRow pages={pages} />;
  return (
    <View style={styles.columns}>
      {pages.map(({ content, ...title }) => (
        <View key={title.title} style={styles.column}>
          <TitleWithShowMore {...title} color={mainColor} />
          {content}
        </View>
      ))}
    </View>
  );
};

/** The user's sessions on the home page. Without any they take no room. */
export const SessionWidgets = () => (
  <>
    {useAppSelector(canShowLiveSessions) && <LiveSessionsWidget />}
    <SessionsWidget />
  </>
);

/**
 * The side margins follow the lists: 16 on phones, like PageRow's padding, and 30 on large
 * screens, like the columns. Change them together to keep the edges in line.
 */
const styles = StyleSheet.create({
  banner: {
    marginHorizontal: GUTTER,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 18,
    paddingVertical: 8,
    borderRadius: Look.corner.card,
    overflow: 'hidden',
  },
  largeBanner: { marginHorizontal: 30 },
  pressed: { opacity: 0.85 },
  bannerTexts: { flex: 1 },
  bannerTitle: { ...Look.type.text, fontWeight: 'bold' },
  bannerText: Look.type.hint,
  sign: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  ripple: { position: 'absolute' },
  columns: { flexDirection: 'row', gap: 20, paddingHorizontal: 30 },
  column: { flex: 1 },
  block: { gap: 12, paddingTop: 8 },
});
