/*
 * Lets the user pick between a basic and a live session, shown as two cards that act as one radio
 * group. Pressing a card only moves the local selection; the type reaches the parent through
 * onSubmit when the next button is pressed. On a large screen the cards stand side by side with
 * the icon on top, and otherwise one below the other with the icon at the side.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { createElevationStyle } from '@/common/page/elevation';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { alpha } from '@/design-system/design/colorRules';
import { TvlLiveIcon } from '@/design-system/icons/product/TvlLiveIcon';
import { TvlSessionsIcon } from '@/design-system/icons/product/TvlSessionsIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { CreationStep } from './CreationStep';
import type { SessionType } from './sessionRequest';

/**
 * The order here is the order on screen. Each type is also part of the translation keys of its
 * card, so a new entry needs a title and a subtitle under its name. "as const" keeps the types as
 * literals, which lets them be passed on as a SessionType.
 */
const TYPES = [
  { type: 'basic', Icon: TvlSessionsIcon },
  { type: 'live', Icon: TvlLiveIcon },
] as const;

interface LessonSessionChooseTypeFormProps {
  readonly onSubmit: (type: SessionType) => void;
}

/** Does everybody go at their own pace, or does the presenter lead? */
export const LessonSessionChooseTypeForm = ({ onSubmit }: LessonSessionChooseTypeFormProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  // One card is selected from the start, so the next button has a type to submit without any press
  // on a card.
  const [selected, setSelected] = useState<SessionType>('basic');
  return (
    <CreationStep
      texts="global-user:session.creation.typeChoose"
      buttons={
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t('global-user:next')}
          onPress={() => onSubmit(selected)}
          containerStyle={styles.next}
        />
      }
    >
      <View role="radiogroup" style={[styles.cards, isLarge && styles.row]}>
        {TYPES.map(({ type, Icon }) => {
          const texts = `global-user:session.creation.typeChoose.${type}`;
          const isSelected = type === selected;
          // The label gives screen readers the title alone, and aria-checked tells them what
          // sighted users see from the border and the stronger tint, 0.16 instead of 0.08.
          return (
            <Pressable
              key={type}
              role="radio"
              aria-checked={isSelected}
              aria-label={t(`${texts}.title`)}
              onPress={() => setSelected(type)}
              style={[
                styles.card,
                isLarge ? styles.column : styles.row,
                { borderColor: isSelected ? mainColor : 'white' },
              ]}
            >
              <View
                style={[
                  isLarge ? styles.banner : styles.side,
                  { backgroundColor: alpha(mainColor, isSelected ? 0.16 : 0.08) },
                ]}
              >
                <Icon size={isLarge ? 72 : 48} color={mainColor} />
              </View>
              <View style={styles.texts}>
                <Text style={styles.title}>{t(`${texts}.title`)}</Text>
                <Text style={styles.subtitle}>{t(`${texts}.subtitle`)}</Text>
              </View>
            </Pressable>
          );
        })}
      </View>
    </CreationStep>
  );
};

/**
 * A card that isn't selected has a white border on its white ground, not a missing one: the 4
 * points are taken up either way, so nothing shifts when the selection moves.
 */
const styles = StyleSheet.create({
  cards: { gap: 20, marginTop: 16 },
  row: { flexDirection: 'row' },
  card: {
    overflow: 'hidden',
    borderWidth: 4,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    cursor: 'pointer',
    ...createElevationStyle(1),
  },
  column: { flex: 1 },
  banner: { height: 160, alignItems: 'center', justifyContent: 'center' },
  side: { width: 104, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 6, padding: 16 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  subtitle: { ...Look.type.text, color: Look.color.text },
  next: { flex: 1 },
});
