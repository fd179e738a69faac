/*
 * Draws one zone over the picture, placed in shares of the grid, so it has to lie in a parent that
 * covers the picture exactly. A timer hook opens the name after mounting and after a press;
 * hovering opens it too, without touching the timers. The pressable covers the zone whether it was
 * found or missed and carries the spoken text, while the pin and the name let touches through to
 * it. A zone without a position draws nothing.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Choice } from '@/core/model/records/questions';
import { alpha } from '@/design-system/design/colorRules';
import { colors, shadows } from '@/design-system/earlier/tokens';
import { useHover } from '@/design-system/hooks/useHover';
import { Look } from '@/design-system/tokens/look';
import { Label } from '@/design-system/typography/Label';
import { useTranslate } from '@/i18n/useTranslate';
import { ImageMapPoint, Pop } from './ImageMapPoint';
import { GRID_SIZE } from './imageMapAnswer';
import { getZoneStyle } from './placement';

interface ImageMapSucessPointProps {
  readonly zone: Choice;
  readonly isMissed: boolean;
}

const POP = 600;
const READING_TIME = 3000;
const TOOLTIP_HEIGHT = 36;

/** Shows a name after the pop of its mark, and again when the mark is pressed. */
const useName = () => {
  // Counts presses, with 0 for the first showing. The number itself is not displayed: changing it
  // restarts the effect, so a press while the name is open gives a full reading time again.
  const [turn, setTurn] = useState(0);
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    // On turn 0 the name shows at 600 ms and goes at 3600 ms. After a press it shows at once and
    // goes after 3000 ms.
    const show = setTimeout(setIsShown, turn === 0 ? POP : 0, true);
    const hide = setTimeout(setIsShown, (turn === 0 ? POP : 0) + READING_TIME, false);
    // Without this, the timer of an earlier turn would close the name too soon: after a press at
    // 2000 ms it would go at 3600 ms instead of 5000 ms.
    return () => {
      clearTimeout(show);
      clearTimeout(hide);
    };
  }, [turn]);
  return { isShown, show: () => setTurn((current) => current + 1) };
};

/** A zone that was to be found: a pin where it was, or its outline where it was missed. */
export const ImageMapSucessPoint = ({ zone, isMissed }: ImageMapSucessPointProps) => {
  const t = useTranslate();
  const { isShown, show } = useName();
  const { isHover, ...pointer } = useHover();
  const { position, name } = zone;
  // Has to stay below the hooks, which must run in the same order on every render.
  if (!position) return null;

  const texts = 'global-user:lesson.chapter.quizz';
  // A found zone without a name is spoken without the " : ", because the empty part is filtered
  // out first.
  const spoken = isMissed
    ? [t(`${texts}.trueFalse.correctAnswerWas`), name].join(' ')
    : [name, t(`${texts}.goodAnswerTitle`)].filter(Boolean).join(' : ');
  // Keeps the name inside the picture. With a grid of 3000, a zone starting at 1600 gets its name
  // at the right edge, one at 1500 still at its own left side. Below 2550 the name sits on the
  // bottom edge.
  const isOnTheRight = position.left > GRID_SIZE / 2;
  const isAtTheBottom = position.top > 0.85 * GRID_SIZE;
  return (
    <>
      <Pressable
        role="button"
        aria-label={spoken}
        disabled={!name}
        onPress={show}
        {...pointer}
        style={getZoneStyle(position)}
      >
        {isMissed && <Pop style={styles.missed} />}
      </Pressable>
      {!isMissed && (
        <View style={styles.layer}>
          <ImageMapPoint place={position} color={colors.success.dark} />
        </View>
      )}
      {name && (isShown || isHover) ? (
        <View
          style={[
            styles.name,
            isOnTheRight ? { right: 0 } : { left: `${(100 * position.left) / GRID_SIZE}%` },
            isAtTheBottom
              ? { bottom: 0 }
              : { top: `${(100 * position.top) / GRID_SIZE}%`, marginTop: TOOLTIP_HEIGHT - 6 },
          ]}
        >
          <Label type="regular-3">{name}</Label>
        </View>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  missed: {
    flex: 1,
    borderWidth: 2,
    borderColor: colors.error.normal,
    borderRadius: Look.corner.chip,
    backgroundColor: alpha(colors.error.light, 0.7),
  },
  name: {
    position: 'absolute',
    zIndex: 30,
    minHeight: TOOLTIP_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: Look.corner.chip,
    backgroundColor: 'white',
    pointerEvents: 'none',
    ...shadows.soft,
  },
});
