/*
 * Shows the reactions to a tip as one or two overlapping bubbles followed by a text or the total.
 * The counts come from the store through getAccurateTipsMetrics, and they decide which bubbles
 * appear and in what order. Where the user may see who reacted, a press sets isOpen, which mounts
 * the list of people until it asks to be closed.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { REACTION_LOOKS } from '@/common/content/reactions/reactionLooks';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { hasSeeReactionsEnabled } from '@/core/context/configuration/socialLearning';
import type { Tip } from '@/core/model/records/tips';
import { getAccurateTipsMetrics } from '@/core/model/tip/activity';
import { MOODS } from '@/core/model/tip/moods';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * The import runs when the component is first needed, which keeps the list out of the initial
 * load. The named export is wrapped as default, the shape a lazy component is loaded from.
 */
const TipReactions = lazyExtra<{ readonly tip: Tip; readonly onClose: () => void }>(async () => ({
  default: (await import('@/common/content/reactions/TipReactions')).TipReactions,
}));

interface TipMetricsLineProps {
  readonly tip: Tip;
  /** Absent: the bare number, and nothing while there is none. */
  readonly text?: string;
}

/**
 * How many said something of a tip, the more frequent mood in front. Where the organisation lets people see it, a press
 * shows who.
 */
export const TipMetricsLine = ({ tip, text }: TipMetricsLineProps) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  // Without the setting, or for a tip that has no _id, the line looks the same but has no button
  // role and ignores presses.
  const canSeeWho = useAppSelector(hasSeeReactionsEnabled) && Boolean(tip._id);
  const [isOpen, setIsOpen] = useState(false);
  const { likes, usefulls } = useAppSelector((state) => getAccurateTipsMetrics(state, tip));
  // A mood enters once at most and only with a count above zero, so it can serve as the key of its
  // bubble.
  const bubbles = [...(likes > 0 ? [MOODS.LIKE] : []), ...(usefulls > 0 ? [MOODS.USEFULL] : [])];
  // With 2 likes and 5 usefulls, [LIKE, USEFULL] becomes [USEFULL, LIKE]. A tie leaves the like in
  // front.
  if (likes < usefulls) bubbles.reverse();
  // Comes after the hooks, whose order must not vary. With no reactions a given text stands alone
  // and can't be pressed.
  if (!bubbles.length) return text ? <Text style={styles.text}>{text}</Text> : null;
  return (
    <>
      <Pressable
        role={canSeeWho ? 'button' : undefined}
        // Begins with the words that can be seen: people press it by saying them.
        aria-label={[text, t('global-user:tips.headerReactions.title', { nbOfReactions: likes + usefulls })]
          .filter(Boolean)
          .join('. ')}
        disabled={!canSeeWho}
        hitSlop={12}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        {bubbles.map((mood, index) => {
          // The falling zIndex keeps the first bubble on top, with the second tucked under its
          // edge.
          const { Icon, color } = REACTION_LOOKS[mood];
          return (
            <View
              key={mood}
              style={[styles.bubble, { backgroundColor: color, zIndex: -index }, index > 0 && styles.behind]}
            >
              <Icon size={11} color="white" />
            </View>
          );
        })}
        <Text style={[styles.count, text ? styles.text : undefined]}>
          {text ?? formatNumberWithUnits({ num: likes + usefulls })}
        </Text>
      </Pressable>
      {isOpen && <TipReactions tip={tip} onClose={() => setIsOpen(false)} />}
    </>
  );
};

/**
 * The row's own zIndex of 0 holds the bubbles' negative ones inside it; on the web they could
 * otherwise slip behind what lies under the row. Two bubbles of 20, overlapping by 5, take 35.
 */
const styles = StyleSheet.create({
  row: { minHeight: 24, flexDirection: 'row', alignItems: 'center', zIndex: 0 },
  pressed: { opacity: 0.6 },
  bubble: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: Look.corner.round,
  },
  behind: { marginStart: -5 },
  count: { marginStart: 3, ...Look.type.fact, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.fact, color: Look.color.hint },
});
