/*
 * Offers two moods as round buttons and lights up the one the learner has chosen. The choice is
 * not kept here: it is read from the store, and a press dispatches a toggle, after which the new
 * state comes back through the selector. The buttons know nothing of the tip; they get their mood,
 * whether they are on, and what to do when pressed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { REACTION_LOOKS } from '@/common/content/reactions/reactionLooks';
import { getOwnMood, type Mood, toggleMood } from '@/common/content/reactions/tipMoods';
import * as Animatable from '@/common/page/animatable';
import type { Tip } from '@/core/model/records/tips';
import { MOODS } from '@/core/model/tip/moods';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Length of one beat, in milliseconds.
 */
const PULSE = 375;

const MoodButton = ({ mood, isOn, onPress }: { mood: Mood; isOn: boolean; onPress: () => void }) => {
  const t = useTranslate();
  const look = REACTION_LOOKS[mood];
  // A mood without a look has no icon or colour to draw, so its button is left out.
  if (!look) return null;
  // Border and label share this colour. The icon does so only while off: once on, the disc is
  // filled with the mood's colour and the icon turns white.
  const color = isOn ? look.color : Look.color.hint;
  return (
    <Pressable
      role="button"
      aria-pressed={isOn}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {/* Drawn anew when it turns on: that is when it beats. */}
      <Animatable.View
        key={String(isOn)}
        animation={isOn ? 'bigPulse' : undefined}
        duration={PULSE}
        style={[styles.disc, { borderColor: color }, isOn && { backgroundColor: look.color }]}
      >
        <look.Icon size={30} color={isOn ? 'white' : color} weight={isOn ? 'fill' : 'regular'} />
      </Animatable.View>
      <Text style={[styles.label, { color }]}>{t(`global-user:tips.moods.types.${mood}s`)}</Text>
    </Pressable>
  );
};

interface TipsMoodRatingProps {
  readonly tip: Tip;
  readonly isPreview: boolean;
}

/** Asks what the learner thinks of a tip: one thing at most. */
export const TipsMoodRating = ({ tip, isPreview }: TipsMoodRatingProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Holds one mood at most, so lighting one button puts the other out: if own is LIKE, only the
  // LIKE button compares as equal.
  const own = useAppSelector((state) => getOwnMood(state, tip));
  return (
    <View style={styles.rating}>
      <Text style={styles.question}>{t('global-user:tips.rateTips')}</Text>
      <View style={styles.buttons}>
        {[MOODS.LIKE, MOODS.USEFULL].map((mood) => (
          <MoodButton
            key={mood}
            mood={mood}
            isOn={own === mood}
            onPress={() => {
              // In a preview the buttons still react to the finger, but nothing is dispatched.
              if (!isPreview) dispatch(toggleMood(tip, mood));
            }}
          />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  rating: { alignItems: 'center', gap: 12 },
  question: { ...Look.type.text, textAlign: 'center', color: Look.color.text },
  buttons: { flexDirection: 'row', gap: 24 },
  button: { minWidth: 88, alignItems: 'center', gap: 6 },
  disc: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: Look.corner.round,
  },
  label: { ...Look.type.hint, fontWeight: '600' },
  pressed: { opacity: 0.6 },
});
