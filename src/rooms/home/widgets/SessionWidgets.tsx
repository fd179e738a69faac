import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { goToSessionsList } from '@/common/navigation/navigationThunks';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { isWidgetLiveSessionActive } from '@/core/context/configuration/homeConfig';
import { isLiveModuleEnabled } from '@/core/context/configuration/memberConfig';
import { getDesign, getMainColor } from '@/core/context/design/designSelectors';
import { refreshLessonLiveSessions } from '@/core/learner-api/sessions/requests';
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

const SHOWN = 2;
const GUTTER = 16;

/** How many live sessions run now for the user. */
const LiveSessionsWidget = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const count = useAppSelector((state) => getOngoingLiveSessions(state).size);
  useEffect(() => {
    const request = dispatch(refreshLessonLiveSessions()).subscribe({ error: () => {} });
    return () => request.unsubscribe();
  }, [dispatch]);
  if (!count) return null;
  return (
    <Pressable
      role="button"
      onPress={() => dispatch(goToSessionsList())}
      style={({ pressed }) => [styles.banner, { backgroundColor: mainColor }, pressed && styles.pressed]}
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
          <Ripple size={60} color={mainColorText ?? 'white'} />
        </View>
        <TvlLiveIcon size={28} color={mainColorText} />
      </View>
    </Pressable>
  );
};

/** What is on, and what comes next: side by side, on phones one page each. */
const SessionsWidget = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const lessons = useAppSelector(getAllLiveAvailableLessons);
  const ongoing = useAppSelector(getOngoingSessions);
  const upcoming = useAppSelector(getUpcomingSessions);
  const { width } = useWindowDimensions();

  const list = (sessions: SessionsById) =>
    sortSessionsByUpcomingDate(sessions.filter(({ _lessonId }) => lessons.has(_lessonId)));
  const blocks = [
    { titleKey: 'global-user:registeredSessions.title', sessions: list(ongoing) },
    { titleKey: 'global-user:upcomingSessions.title', sessions: list(upcoming) },
  ].filter(({ sessions }) => sessions.length > 0);
  if (!blocks.length) return null;

  const pageWidth = blocks.length > 1 ? width * 0.88 - GUTTER : width - 2 * GUTTER;
  const pages = blocks.map(({ titleKey, sessions }) => (
    <View key={titleKey} style={[styles.block, isLarge ? styles.column : { width: pageWidth }]}>
      <TitleWithShowMore
        title={t(titleKey)}
        color={mainColor}
        onShowMorePress={() => dispatch(goToSessionsList())}
      />
      {sessions.slice(0, SHOWN).map((session) => (
        <SessionItem key={session._id} session={session} hasDate />
      ))}
    </View>
  ));
  if (isLarge) return <View style={styles.columns}>{pages}</View>;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={pageWidth + GUTTER}
      decelerationRate="fast"
      scrollEnabled={blocks.length > 1}
      contentContainerStyle={styles.pages}
    >
      {pages}
    </ScrollView>
  );
};

/** The user's sessions on the home page. Without any they take no room. */
export default function SessionWidgets() {
  const isLarge = useAppSelector(isLargeScreen);
  const hasBanner = useAppSelector((state) =>
    Boolean(isWidgetLiveSessionActive(state) && isLiveModuleEnabled(state)),
  );
  return (
    <>
      {hasBanner && (
        <View style={isLarge ? styles.largeSlot : styles.slot}>
          <LiveSessionsWidget />
        </View>
      )}
      <SessionsWidget />
    </>
  );
}

const styles = StyleSheet.create({
  slot: { paddingHorizontal: GUTTER },
  largeSlot: { paddingHorizontal: 30 },
  banner: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: Look.corner.card,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.85 },
  bannerTexts: { flex: 1, gap: 4 },
  bannerTitle: { ...Look.type.text, fontWeight: 'bold' },
  bannerText: Look.type.hint,
  sign: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center' },
  ripple: { position: 'absolute' },
  pages: { paddingHorizontal: GUTTER, paddingBottom: 4, gap: GUTTER },
  columns: { flexDirection: 'row', gap: 20, paddingHorizontal: 30 },
  column: { flex: 1 },
  block: { gap: 12 },
});
