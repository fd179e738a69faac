/*
 * Draws the steps as a row of numbered circles and fills the present one. To a screen reader the
 * row is one progress bar that carries the step's name, the present number and the total.
 */
import { StyleSheet, View } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';

interface CircularTabsProps {
  /** What the present step is called. */
  readonly label: string;
  readonly nbrTabs?: number;
  /** On white, in place of a coloured header. */
  readonly switchColors?: boolean;
  /**
   * Counts from 1, like the numbers shown: 2 of 3 fills the middle circle. A value of 0 or above
   * nbrTabs fills none.
   */
  readonly currentTabIdx?: number;
  readonly color?: string;
}

/** Which of how many steps. */
export const CircularTabs = ({
  label,
  nbrTabs = 3,
  switchColors = false,
  currentTabIdx = 1,
  color = palette.tavolenBlue500,
}: CircularTabsProps) => {
  // Ink colours the borders, the open numbers and the filled circle; ground colours the number
  // inside the filled one. On a coloured header ink is white and ground the header's colour;
  // switched, the two change places.
  const [ink, ground] = switchColors ? [color, 'white'] : ['white', color];
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={1}
      aria-valuemax={nbrTabs}
      aria-valuenow={currentTabIdx}
      style={styles.row}
    >
      {Array.from({ length: nbrTabs }, (_, index) => index + 1).map((number) => {
        const isCurrent = number === currentTabIdx;
        return (
          <View
            key={number}
            style={[styles.circle, { borderColor: ink }, isCurrent && { backgroundColor: ink }]}
          >
            <Body type="bold-1" style={[styles.number, { color: isCurrent ? ground : ink }]}>
              {number}
            </Body>
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  circle: {
    width: 37,
    height: 37,
    marginHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: Look.corner.round,
  },
  number: Look.type.title,
});
