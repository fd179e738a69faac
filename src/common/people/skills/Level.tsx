/*
 * Shows a skill level as a tag with its number and name, and its description below if asked for.
 * The raw value is first turned into a level that can be shown, and the same number then serves
 * for both the lookup and the label.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { darken } from '@/design-system/design/colorRules';
import { Tag } from '@/design-system/earlier/Tag';
import { Look } from '@/design-system/tokens/look';
import { getShownLevel, getSkillLevelByValue } from './skillLevels';

interface LevelProps {
  /**
   * May be absent; the tag then shows level 0.
   */
  readonly value?: number;
  readonly showDescription?: boolean;
}

/** "3 | Apprentice" */
export const Level = ({ value, showDescription = false }: LevelProps) => {
  const mainColor = useAppSelector(getMainColor);
  const shown = getShownLevel(value);
  // The lookup needs an exact match. A value such as 2.5 or 7 finds no level, and the tag then
  // holds the bare number without a name or description.
  const level = useAppSelector((state) => getSkillLevelByValue(state, shown));
  return (
    <View style={styles.level}>
      <Tag size="medium" color={darken(mainColor, 0.6)} backgroundColor={Look.color.page} variant="secondary">
        {level ? `${shown} | ${level.name}` : String(shown)}
      </Tag>
      {showDescription && level?.description ? <Text style={styles.text}>{level.description}</Text> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  level: { alignItems: 'flex-start', gap: 8 },
  text: { ...Look.type.text, color: Look.color.hint },
});
