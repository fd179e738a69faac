import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TipsActionButtonsBar } from '@/common/content/reactions/TipsActionButtonsBar';
import { TipsWidgetMetrics } from '@/common/content/reactions/TipsWidgetMetrics';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { canPinItems } from '@/core/context/configuration/memberConfig';
import { areCommentsAllowed } from '@/core/context/configuration/socialLearning';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { InlineDiscussions } from '@/rooms/social/discussions/InlineDiscussions';
import { getShownFeedId } from '../useCurrentFeed';
import { PinButton } from './PinButton';

export interface WidgetsWrapperProps {
  readonly title: string;
  readonly subtitle?: string;
  readonly date?: string;
  /** Of the body; absent: the body has controls of its own, or leads nowhere. */
  readonly onPress?: () => void;
  readonly pressLabel?: string;
  /** A tip that can be pinned and that people react to. */
  readonly tip?: Tip;
  readonly timelineActionCommonId?: string;
  /** Controls under the body. */
  readonly footer?: ReactNode;
  /** What people answer to a question: it stands for the comments. */
  readonly answers?: ReactNode;
  readonly children?: ReactNode;
}

/** The card around each item of the feed. */
export const WidgetsWrapper = ({
  title,
  subtitle,
  date,
  onPress,
  pressLabel,
  tip,
  timelineActionCommonId,
  footer,
  answers,
  children,
}: WidgetsWrapperProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  const canPin = useAppSelector(canPinItems);
  const canComment = useAppSelector(areCommentsAllowed);
  const feedId = useAppSelector(getShownFeedId);
  return (
    <View role="article" aria-label={title} style={[styles.card, isLarge && styles.largeCard]}>
      <View style={styles.header}>
        <View style={[styles.bar, { backgroundColor: mainColor }]} />
        <View style={styles.titles}>
          <Text role="heading" aria-level={3} numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
          <Text style={styles.date}>{date}</Text>
        </View>
        {canPin && tip && timelineActionCommonId ? (
          <PinButton timelineActionCommonId={timelineActionCommonId} feedId={feedId} />
        ) : null}
      </View>
      {onPress ? (
        <Pressable
          role="button"
          aria-label={pressLabel}
          onPress={onPress}
          style={({ pressed }) => pressed && styles.pressed}
        >
          {children}
        </Pressable>
      ) : (
        children
      )}
      {footer}
      {answers}
      {tip && (
        <>
          <TipsWidgetMetrics tip={tip} place={answers ? { _tipsId: tip._id } : { timelineActionCommonId }} />
          <TipsActionButtonsBar tip={tip} />
        </>
      )}
      {canComment && timelineActionCommonId && !answers ? (
        <View style={styles.comments}>
          <InlineDiscussions
            place={{ timelineActionCommonId }}
            placeholder={t('global-user:chat.commentInputPlaceholders.post')}
          />
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 14,
    padding: 16,
    marginBottom: 15,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  largeCard: { padding: 24, marginBottom: 20 },
  header: { flexDirection: 'row', gap: 12 },
  bar: { width: 4, borderRadius: Look.corner.round },
  titles: { flex: 1, gap: 2 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  subtitle: { ...Look.type.hint, color: Look.color.hint },
  date: { ...Look.type.fact, color: Look.color.hint },
  pressed: { opacity: 0.7 },
  comments: { paddingTop: 14, borderTopWidth: 1, borderTopColor: Look.color.softLine },
});
