/*
 * Shows a trophy, a closing text and one button that leads out of the session. What a press does
 * depends on the user: a presenter calls the end of the session, anybody else just closes the
 * lesson. The hook for the end is given the same way out, and the button shows a loading state as
 * long as the hook reports that it is ending.
 */
import { StyleSheet, Text, View } from 'react-native';
import { closeLesson } from '@/common/navigation/lesson/closeLesson';
import * as Animatable from '@/common/page/animatable';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { LessonSession } from '@/core/model/records/tracks';
import { isCurrentUserPresenterOnSession } from '@/core/model/session/rules';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { useSessionEnd } from '../channel/useSessionEnd';
import { SessionFooterContainer } from './SessionFooter';

/** The end of a session, for presenters and learners. */
export const LessonSessionFinishScreen = ({ session }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  // Stands before the hook because it is handed to it, and a const cannot be read above its own
  // line.
  const leave = (): void => dispatch(closeLesson());
  const { isEnding, end } = useSessionEnd(session, leave);
  // The role is read from the session itself, so the presenter's and the learner's screen can both
  // show this one without saying whose it is. After `end` nothing is closed here: that way out
  // lies with the hook.
  const finish = (): void => {
    if (isCurrentUserPresenterOnSession(session, userId)) end();
    else leave();
  };
  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <Animatable.View animation="zoomIn" duration={500} style={styles.emblem}>
          <TrophyIcon size={72} weight="fill" color={Look.color.gold} />
        </Animatable.View>
        <Text role="heading" aria-level={2} style={styles.text}>
          {t('global-user:session.finishedText')}
        </Text>
      </View>
      <SessionFooterContainer>
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t('global-user:session.finishSession')}
          isLoading={isEnding}
          onPress={finish}
          containerStyle={styles.button}
          style={styles.wide}
        />
      </SessionFooterContainer>
    </View>
  );
};

/**
 * The content takes the free height and centres the emblem and the text in it, which keeps the
 * footer at the bottom. In `text` the weight follows the spread type style, since it would be
 * overwritten if it came first.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  emblem: {
    width: 140,
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.softGold,
  },
  text: {
    maxWidth: 320,
    ...Look.type.title,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.text,
  },
  button: { flex: 1 },
  wide: { width: '100%' },
});
