import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { AnswerResult, ResultPosition } from '@/core/model/records/progress';
import type { Choice, QuizzQuestion } from '@/core/model/records/questions';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { CircleIcon } from '@/design-system/icons/general/CircleIcon';
import { Look } from '@/design-system/tokens/look';
import { getSpokenQuestion } from '../questionText';
import { getMiddle, hasPinIn } from './imageMapAnswer';

interface ZoneListProps {
  readonly question: QuizzQuestion;
  readonly answerResults: readonly AnswerResult[];
  /** Places a pin there, or takes it away. */
  readonly onTouch: (spot: ResultPosition) => void;
}

/**
 * The places of the picture one by one, by name, for those who can't see where they are. Their names would give the
 * answer away to everybody else: a place shows only while the keyboard is at it.
 */
export const ZoneList = ({ question, answerResults, onTouch }: ZoneListProps) => {
  const [focused, setFocused] = useState<number | undefined>(undefined);
  const zones = (question.choices ?? []).filter((zone): zone is Choice & Required<Pick<Choice, 'position'>> =>
    Boolean(zone.position),
  );
  return (
    <View role="group" aria-label={getSpokenQuestion(question)} style={styles.list}>
      {zones.map((zone, index) => {
        const isChosen = hasPinIn(zone, answerResults);
        const Icon = isChosen ? CheckCircleIcon : CircleIcon;
        const name = zone.name || String(index + 1);
        return (
          <Pressable
            key={zone._id ?? index}
            role="checkbox"
            aria-checked={isChosen}
            aria-label={name}
            onPress={() => onTouch(getMiddle(zone.position))}
            onFocus={() => setFocused(index)}
            onBlur={() => setFocused(undefined)}
            style={focused === index ? styles.shown : styles.hidden}
          >
            <Icon size={20} weight={isChosen ? 'fill' : 'regular'} color={Look.color.text} />
            <Text style={styles.name}>{name}</Text>
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { minHeight: 1 },
  // Screen readers pass over what can't be seen at all.
  hidden: { position: 'absolute', width: 1, height: 1, opacity: 0.02, overflow: 'hidden' },
  shown: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.softLine,
  },
  name: { ...Look.type.text, color: Look.color.text },
});
