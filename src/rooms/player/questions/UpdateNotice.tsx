/*
 * Tells the learner that a piece of content can't be shown. In a browser build this is a plain
 * list message, as updating is not something the learner can do there. In the other builds it is a
 * card that names the app version in use and, if the store gives a page for it, offers a button
 * that opens that page. QuestionContent draws it for question types without a view.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { getAppParamsAppVersion } from '@/core/context/appParamsSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { openLink } from '@/platform/links/links';
import { getStorePage } from './storePage';

/** Stands for content that this version of the app does not know, or that can't be had. The rest of the lesson stays in reach. */
export const UpdateNotice = () => {
  const t = useTranslate();
  // Filled into the first of the two descriptions.
  const appVersion = useAppSelector(getAppParamsAppVersion);
  const mainColor = useAppSelector(getMainColor);
  // When this is empty the card keeps its texts and just has no button. When the link fails to
  // open, the error goes to crash reporting and the card stays as it is.
  const storePage = useAppSelector(getStorePage);
  // The browser always runs the newest: what it doesn't know there is no use in waiting for.
  if (isBrowserBuild)
    return <ListMessage Icon={WarningIcon} title={t('global-user:track.loadingInacessibleTitle')} />;
  // The common start of the card's three keys: title, descriptionOne and descriptionTwo.
  const texts = 'global-user:lesson.chapter.quizz.unavailableQuestionType';
  return (
    <View style={styles.page}>
      <View role="alert" style={styles.card}>
        <WarningIcon size={36} weight="fill" color={Tokens.color.icon.warning.secondary} />
        <Text style={styles.title}>{t(`${texts}.title`)}</Text>
        <Text style={styles.text}>{t(`${texts}.descriptionOne`, { appVersion })}</Text>
        <Text style={styles.text}>{t(`${texts}.descriptionTwo`)}</Text>
        {storePage && (
          <RoundedButton
            text={t('global-user:newAppVersionAvailableUpdateButton')}
            textColor="white"
            bgColor={mainColor}
            onPress={() => openLink(storePage).catch((error) => captureException(error))}
          />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: { maxWidth: 400, alignItems: 'center', gap: 12 },
  title: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center' },
  text: { ...Look.type.hint, textAlign: 'center', color: Look.color.hint },
});
