/*
 * Draws the top of a question: kind and date, author, title, text, metrics and action buttons.
 * Apart from the main colour and the language, all of it is derived from the tip on each render,
 * and an author, text or metrics that cannot be shown leave no gap.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TipsActionButtonsBar } from '@/common/content/reactions/TipsActionButtonsBar';
import { TipsWidgetMetrics } from '@/common/content/reactions/TipsWidgetMetrics';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { isOwnMedia } from '@/core/context/build/isOwnMedia';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { getFormatedTipsCreatedAt } from '@/core/model/tip/dates';
import { getTipContent, getTipsAuthor, getTipTitle } from '@/core/model/tip/getters';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Heading } from '@/design-system/typography/Heading';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { ShownOnly } from './ShownOnly';

interface TipQuestionHeaderProps {
  readonly tip: Tip;
  /**
   * Does not lock the action buttons by itself: once the status is `completed` they work in a
   * preview too.
   */
  readonly isPreview: boolean;
}

/** What a colleague asks, and what others think of it. */
export const TipQuestionHeader = ({ tip, isPreview }: TipQuestionHeaderProps) => {
  const t = useTranslate();
  const language = useLanguage();
  const mainColor = useAppSelector(getMainColor);
  // Without a name the whole line goes, so "created by" does not stand alone. The ternary gives
  // `null` instead of passing on an empty string, as React Native wants strings inside `Text`.
  const author = getTipsAuthor(tip);
  // Rendered without links. `isOwnMedia` is handed over uncalled, as the test for which pictures
  // may be shown.
  const content = getTipContent(tip);
  // The metrics are looked up by the tip's `_id`, so a tip without one has none to show.
  return (
    <View style={styles.header}>
      <View style={[styles.kind, { borderStartColor: mainColor }]}>
        <Text style={styles.kindText}>
          {t('global-user:timelineWidgets.activity-tips-question-published.title')}
        </Text>
        <Text style={styles.small}>{getFormatedTipsCreatedAt(tip, language)}</Text>
      </View>
      {author ? (
        <Text style={styles.small}>
          {t('global-user:createdBy')} <Text style={styles.name}>{author}</Text>
        </Text>
      ) : null}
      <Heading namespace="Vedo" level={2}>
        {getTipTitle(tip)}
      </Heading>
      {content ? (
        <MDRenderNative
          text={content}
          fontSize={Look.type.text.fontSize}
          canShowPicture={isOwnMedia}
          hasLinks={false}
        />
      ) : null}
      {tip._id && <TipsWidgetMetrics tip={tip} place={{ _tipsId: tip._id }} />}
      {/* Whoever got a draft would find nothing. */}
      <ShownOnly isShownOnly={isPreview && tip.status !== 'completed'}>
        <TipsActionButtonsBar tip={tip} />
      </ShownOnly>
    </View>
  );
};

const styles = StyleSheet.create({
  header: { gap: 12 },
  kind: { paddingStart: 12, borderStartWidth: 4 },
  kindText: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  small: { ...Look.type.hint, color: Look.color.hint },
  name: { fontWeight: 'bold' },
});
