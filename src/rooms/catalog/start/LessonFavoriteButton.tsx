/*
 * Draws the heart that marks a lesson as a favorite. State, label and sending all come from
 * `useFavorite`; this component keeps nothing itself.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useFavorite } from '@/common/cards/lessons/useFavorite';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { HeartIcon } from '@/design-system/icons/general/HeartIcon';
import { Look } from '@/design-system/tokens/look';

export const LessonFavoriteButton = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const favorite = useFavorite(lesson);
  // The hook may give nothing, and then there is no button.
  if (!favorite) return null;
  // While a change is being sent the button is disabled, so a second press can't overlap the
  // first.
  const { isFavorite, label, isSending, toggle } = favorite;
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={isSending}
      onPress={toggle}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <HeartIcon
        size={24}
        weight={isFavorite ? 'fill' : 'regular'}
        color={isFavorite ? Look.color.danger : Look.color.text}
      />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
