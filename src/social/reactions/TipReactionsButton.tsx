/*
 * Shows a tip's reactions as small coloured marks with their total, and opens the list of people
 * when pressed. The numbers come from a selector that is given the tip, and the open state lives
 * here, so TipReactions is mounted only while it is open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { hasSeeReactionsEnabled } from '@/config/socialLearning';
import { useTranslate } from '@/i18n/useTranslate';
import type { Tip } from '@/model/records/tips';
import { getAccurateTipsMetrics } from '@/model/tip/activity';
import { formatNumberWithUnits } from '@/store/helpers/numberHelpers';
import { useAppSelector } from '@/store/hooks';
import { REACTION_LOOKS } from './reactionLooks';
import { TipReactions } from './TipReactions';

/**
 * Each pair joins the key of a look with the key of its count. The spelling has to match both
 * REACTION_LOOKS and the metrics.
 */
const KINDS = [
  ['like', 'likes'],
  ['usefull', 'usefulls'],
] as const;

/** How many reacted to a tip. Where the organisation lets people see it, a press shows who. */
export const TipReactionsButton = ({ tip }: { readonly tip: Tip }) => {
  const t = useTranslate();
  const canSee = useAppSelector(hasSeeReactionsEnabled);
  const metrics = useAppSelector((state) => getAccurateTipsMetrics(state, tip));
  const [isOpen, setIsOpen] = useState(false);
  const total = metrics.likes + metrics.usefulls;
  // Nothing is drawn without the right to see reactions, without any reaction, or for a tip
  // without an id, which the list needs.
  if (!canSee || !total || !tip._id) return null;
  return (
    <>
      <Pressable
        role="button"
        aria-label={t('global-user:tips.headerReactions.title', { nbOfReactions: total })}
        hitSlop={10}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        {KINDS.map(([kind, count], index) => {
          // A kind without a look or with a count of 0 gets no mark. With 3 likes and 2 usefulls
          // both marks show, the second overlapping the first, and the total is 5; without likes
          // the second stands alone and is not shifted.
          const look = REACTION_LOOKS[kind];
          return look && metrics[count] ? (
            <View
              key={kind}
              style={[
                styles.mark,
                { backgroundColor: look.color },
                index > 0 && metrics.likes > 0 && styles.over,
              ]}
            >
              <look.Icon size={12} color="white" weight="fill" />
            </View>
          ) : null;
        })}
        <Text style={styles.count}>{formatNumberWithUnits({ num: total })}</Text>
      </Pressable>
      {isOpen && <TipReactions tipId={tip._id} onClose={() => setIsOpen(false)} />}
    </>
  );
};

/**
 * The radius of 11 is half of 22, which makes the marks round. The white border keeps them apart
 * where they overlap by 6.
 */
const styles = StyleSheet.create({
  button: { minHeight: 24, flexDirection: 'row', alignItems: 'center' },
  pressed: { opacity: 0.6 },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 11,
  },
  over: { marginStart: -6 },
  count: { marginStart: 4, fontSize: 13, lineHeight: 18, fontWeight: '600', color: '#535068' },
});
