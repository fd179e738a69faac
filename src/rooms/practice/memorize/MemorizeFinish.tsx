/*
 * Shows the result of a revision session: a message for the score band, the success rate, and the
 * points won out of the answers given. Mounting the page dispatches `finishRevision` with those
 * points, so showing it is itself a step of the session and not just a view. From here the learner
 * either goes back to the start of the revision or goes home.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { toggleDrawer } from '@/common/navigation/navigationService';
import { goToHome } from '@/common/navigation/navigationThunks';
import { UserAvatarWithPoints } from '@/common/people/avatar/UserAvatarWithPoints';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { backToMemorize, finishRevision } from './revisionActions';
import { currentRevisionQuizzes } from './revisionSelectors';
import { getScoreBand } from './scoreBands';

/** The score of a session. Whoever gets here has ended it. */
export const MemorizeFinish = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // `successRatio` is already a percentage and goes to its bar as it is. The points are turned
  // into one: 7 points from 10 answers fill 100 * 7 / 10 = 70. With no answers the share is set to
  // 0, since 0 / 0 would give NaN.
  const { successRatio, pointsWon, answers } = useAppSelector(currentRevisionQuizzes);
  // An effect event reads the points of the latest render without being a dependency. As a
  // dependency, `pointsWon` would dispatch the finish again whenever it changed.
  const finish = useEffectEvent(() => dispatch(finishRevision(pointsWon)));
  // The empty list ties this to the mount: a later render of the same page doesn't finish the
  // session twice.
  useEffect(() => finish(), []);
  const [isLeaving, setIsLeaving] = useState(false);
  // The button shows itself as loading until `backToMemorize` is through. The flag is then lowered
  // again, so that the button is usable should this page still be mounted.
  const reviseAgain = async (): Promise<void> => {
    setIsLeaving(true);
    await dispatch(backToMemorize());
    setIsLeaving(false);
  };

  // Prefix of two texts: `.top` is the heading of the banner and `.bottom` the line below it. Each
  // band that `getScoreBand` returns needs both.
  const messages = `global-user:memorize.messages.${getScoreBand(successRatio)}`;
  // Shared by both buttons. `as const` keeps 'large' a literal type, which a plain object would
  // widen to string.
  const button = {
    size: 'large',
    color: mainColor,
    containerStyle: styles.wide,
    style: styles.wide,
  } as const;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={[styles.banner, { backgroundColor: mainColor }]}>
        <TrophyIcon size={72} weight="fill" color={mainColorText} />
        <Text role="heading" style={[styles.title, { color: mainColorText }]}>
          {t(`${messages}.top`)}
        </Text>
        <Text style={[styles.description, { color: mainColorText }]}>{t(`${messages}.bottom`)}</Text>
      </View>
      <View style={styles.card}>
        <Text style={styles.result}>
          {Math.round(successRatio)}% {t('global-user:memorize.success')}
        </Text>
        <ProgressBar progress={successRatio} color={mainColor} containerStyle={styles.wide} />
      </View>
      <View style={styles.card}>
        <UserAvatarWithPoints size={80} onPress={toggleDrawer} />
        <Text style={styles.result}>
          {t('global-user:revisionPointsWon')}: {pointsWon}/{answers.size}
        </Text>
        <ProgressBar
          progress={answers.size ? (100 * pointsWon) / answers.size : 0}
          color={mainColor}
          containerStyle={styles.points}
        />
      </View>
      <View style={styles.buttons}>
        <APPLabelButtonDWQ
          {...button}
          variant="primary-default"
          label={t('global-user:memorize.reviewLesson')}
          isLoading={isLeaving}
          onPress={reviseAgain}
        />
        <APPLabelButtonDWQ
          {...button}
          variant="secondary-default"
          label={t('global-user:memorize.newLesson')}
          onPress={() => dispatch(goToHome())}
        />
      </View>
    </ScrollView>
  );
};

/**
 * The content fills small screens and stops at 600 on wide ones, centred; `flexGrow` lets it
 * stretch to the height of the page when it is short.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  content: { flexGrow: 1, width: '100%', maxWidth: 600, alignSelf: 'center', gap: 16, padding: 16 },
  banner: { alignItems: 'center', gap: 8, padding: 24, borderRadius: Look.corner.card },
  title: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center' },
  description: { ...Look.type.text, textAlign: 'center' },
  card: {
    alignItems: 'center',
    gap: 12,
    padding: 20,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  result: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  points: { width: 120 },
  buttons: { gap: 12 },
  wide: { width: '100%' },
});
