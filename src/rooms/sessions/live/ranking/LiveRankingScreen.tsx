/*
 * Lists the participants' standing, with the best on a podium above the others when there are
 * enough of them. The session supplies the rankings already split into top and rest, and the
 * lesson is used to find out whether this was the last question. The user's own row is drawn in
 * the main colour.
 */
import { FlatList, StyleSheet, Text } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getQuestions } from '@/core/model/chapter/rules';
import { getLessonChapters } from '@/core/model/lesson/getters';
import { getLiveSessionRankings } from '@/core/model/session/live';
import { isSessionWithSignature } from '@/core/model/session/rules';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { LiveScreenProps } from '@/rooms/sessions/screen/types';
import { LiveRankingHeader } from './LiveRankingHeader';
import { LiveRankingLine } from './LiveRankingLine';

/** How everybody stands after a question. */
export const LiveRankingScreen = ({ session, lesson, isPresenter }: LiveScreenProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  // rankingsTop goes to the podium and rankingsRemaining to the rows, while rankings is used when
  // there is no podium.
  const { rankings, rankingsTop, rankingsRemaining } = getLiveSessionRankings(session);
  // Flattens the questions of all chapters in order; undefined for a lesson without questions.
  const lastQuestion = getLessonChapters(lesson).flatMap(getQuestions).at(-1);
  // The Boolean check matters: without a last question and without a current one, undefined would
  // equal undefined and the ranking would pass as final.
  const isFinal = Boolean(lastQuestion) && session.statusData?._currentQuestionId === lastQuestion?._id;
  // The presenter is the one who asks for the signatures.
  const hasToSign = isFinal && !isPresenter && isSessionWithSignature(session);
  // So few need no podium.
  const hasPodium = rankingsRemaining.length > 0;
  // With a podium the rows hold just the remaining participants, so nobody appears twice. When
  // nobody remains, the full ranking becomes plain rows, centred on the screen.
  return (
    <FlatList
      data={hasPodium ? rankingsRemaining : rankings}
      keyExtractor={({ userId: id }, index) => id ?? String(index)}
      contentContainerStyle={[styles.list, !hasPodium && styles.few]}
      ListHeaderComponent={
        hasPodium ? (
          <>
            {hasToSign && <Text style={styles.notice}>{t('global-user:live.ranking.signatureInfo')}</Text>}
            <LiveRankingHeader podium={rankingsTop} isFinalRanking={isFinal} />
          </>
        ) : undefined
      }
      renderItem={({ item }) => (
        <LiveRankingLine line={item} highlightColor={item.userId === userId ? mainColor : undefined} />
      )}
    />
  );
};

/**
 * flexGrow lets the short list fill the height, which justifyContent needs in order to centre it;
 * a long list still scrolls.
 */
const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: 640, alignSelf: 'center', gap: 8, padding: 20 },
  few: { flexGrow: 1, justifyContent: 'center' },
  notice: { marginBottom: 20, ...Look.type.text, textAlign: 'center', color: Look.color.text },
});
