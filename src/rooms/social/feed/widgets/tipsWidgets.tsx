/*
 * Shows the feed entries about tips. Each exported widget settles on a title, and the shared one a
 * subtitle too, then hands its props to one common body. That body finds the tip in the store
 * through the timeline action and renders nothing when there is none. Below the content, the
 * footer offers a translation to those who read in another language, and the talk about the tip
 * unless metrics are hidden.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { goToViewTip } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getTipFromAction } from '@/core/learner-api/feed/selectors';
import { translateTip } from '@/core/learner-api/tips/requests';
import type { Tip } from '@/core/model/records/tips';
import { getTipTitle } from '@/core/model/tip/getters';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TipTalk } from './TipTalk';
import { TipWidgetContent } from './TipWidgetContent';
import type { FeedWidgetProps } from './types';
import { WidgetsWrapper } from './WidgetsWrapper';

const TranslateTipsButton = ({ tip }: { readonly tip: Tip }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // A tip without a language counts as readable, so it gets no button. The two codes are compared
  // as they stand: a tip in 'fr' is foreign to a user whose locale is 'en'.
  const isForeign = useAppSelector(({ userProfile }) => Boolean(tip.lang) && tip.lang !== userProfile.locale);
  if (!isForeign) return null;
  return (
    <Pressable
      role="button"
      hitSlop={12}
      // What can't be translated now stays readable as it is.
      onPress={() => dispatch(translateTip(tip)).subscribe({ error: () => {} })}
      style={styles.translate}
    >
      <Text style={[styles.translateText, { color: mainColor }]}>{t('global-user:translate')}</Text>
    </Pressable>
  );
};

interface TipsCommonWidgetProps extends FeedWidgetProps {
  readonly title: string;
  readonly subtitle?: string;
  /**
   * Takes away two things at once: the id for pinning and the talk in the footer. The translate
   * button stays.
   */
  readonly hideMetrics?: boolean;
}

const TipsCommonWidget = ({
  actions,
  timelineActionCommonId,
  title,
  subtitle,
  hideMetrics = false,
}: TipsCommonWidgetProps) => {
  const dispatch = useAppDispatch();
  const tip = useAppSelector((state) => getTipFromAction(state, actions));
  // Hooks must run in the same order on every render, so this return has to stay below them.
  if (!tip) return null;
  return (
    <WidgetsWrapper
      title={title}
      subtitle={subtitle}
      date={actions.createdAt}
      pinnableId={hideMetrics ? undefined : timelineActionCommonId}
      pressLabel={getTipTitle(tip)}
      onPress={() => dispatch(goToViewTip(tip.cid))}
      footer={
        <>
          <TranslateTipsButton tip={tip} />
          {!hideMetrics && <TipTalk tip={tip} timelineActionCommonId={timelineActionCommonId} />}
        </>
      }
    >
      <TipWidgetContent tip={tip} />
    </WidgetsWrapper>
  );
};

/**
 * Called once per widget while the module loads, so each component keeps its identity. Called
 * during a render, it would give a new component type each time, and React would mount the widget
 * anew. The key 'activity-tips-published' leads to the title
 * 'global-user:timelineWidgets.activity-tips-published.title'.
 */
const createPublishedWidget =
  (titleKey: string) =>
  (props: FeedWidgetProps): React.JSX.Element => {
    const t = useTranslate();
    return <TipsCommonWidget {...props} title={t(`global-user:timelineWidgets.${titleKey}.title`)} />;
  };

export const ActivityTipsPublishedWidget = createPublishedWidget('activity-tips-published');
export const ActivityTipsNewsPublishedWidget = createPublishedWidget('activity-tips-news-published');
export const ActivityTipsQuestionPublishedWidget = createPublishedWidget('activity-tips-question-published');

export const ActivityShareTipsWidget = (props: FeedWidgetProps) => {
  const t = useTranslate();
  const sharer = props.actions.data?.sourceUser;
  // The subtitle names the sharer by alias, so an entry without one isn't shown at all.
  if (!sharer) return null;
  return (
    <TipsCommonWidget
      {...props}
      hideMetrics
      title={t('global-user:timelineWidgets.activity-tips-shared.title')}
      subtitle={t('global-user:timelineWidgets.activity-tips-shared.subtitle', { shareName: sharer.alias })}
    />
  );
};

const styles = StyleSheet.create({
  translate: { alignSelf: 'flex-start' },
  translateText: { ...Look.type.fact, fontWeight: '600', textDecorationLine: 'underline' },
});
