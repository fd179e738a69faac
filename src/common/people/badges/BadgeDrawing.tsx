/*
 * Draws a badge from icons alone, for rules without a picture of their own. A rule type found in
 * the picture table becomes a hexagon with a white-on-colour icon and perhaps a count;
 * certificates and unknown types become a medal. Winning changes the colours, not the shapes.
 */
import { StyleSheet, Text, View } from 'react-native';
import { HexagonIcon } from '@/design-system/icons/general/HexagonIcon';
import { MedalIcon } from '@/design-system/icons/general/MedalIcon';
import { Look } from '@/design-system/tokens/look';
import { badges } from './badgePictures';

interface BadgeDrawingProps {
  readonly ruleType: string | undefined;
  readonly isCertificate: boolean;
  readonly isWon: boolean;
  readonly size: number;
}

const GOLD = Look.color.gold;
const GREY = Look.color.faint;

/** The app's own picture of a badge. Certificates are gold before they are won, too. */
export const BadgeDrawing = ({ ruleType = '', isCertificate, isWon, size }: BadgeDrawingProps) => {
  // The rule type comes from data. Asking for own keys keeps a type such as "constructor" from
  // finding what every object inherits.
  const picture = Object.hasOwn(badges, ruleType) ? badges[ruleType] : undefined;
  if (isCertificate || !picture)
    return <MedalIcon size={size} color={isWon || isCertificate ? GOLD : GREY} weight="fill" />;
  const { Icon, color, count } = picture;
  // Hexagon, rim of the count and its number share this colour, so an unwon badge turns grey as a
  // whole.
  const ground = isWon ? color : GREY;
  return (
    <View aria-hidden style={[styles.box, { width: size, height: size }]}>
      <HexagonIcon size={size} color={ground} weight="fill" style={styles.ground} />
      {/* In a view of its own, it lies above the hexagon. */}
      <View>
        <Icon size={size * 0.42} color={Look.color.surface} weight="fill" />
      </View>
      {count && (
        <View style={[styles.count, { borderColor: ground, minWidth: size * 0.32, height: size * 0.28 }]}>
          <Text allowFontScaling={false} style={[styles.number, { color: ground, fontSize: size * 0.15 }]}>
            {count}
          </Text>
        </View>
      )}
    </View>
  );
};

/**
 * Sizes that depend on the badge are set inline: at 96, the icon is about 40 wide and the count
 * about 27 high.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ground: { position: 'absolute' },
  count: {
    position: 'absolute',
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 2,
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.surface,
  },
  number: { fontWeight: 'bold' },
});
