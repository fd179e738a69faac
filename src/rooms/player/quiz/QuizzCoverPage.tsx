/*
 * Lays out a centred column: an icon in a tinted disc, a title, a text, what the caller adds, and
 * a button. The button and the NEXT keys lead to the same onPress, so what happens next is left to
 * the caller. One colour, taken from the design, ties the disc, the icon and the button together.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CAPSULE_SIMPLE_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import type { Design } from '@/core/model/records/organisation';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { alpha } from '@/design-system/design/colorRules';
import { ACTION_KEYS, KEY_PRESSED_DELAY, useKeyPress } from '@/design-system/hooks/useKeyPress';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';

interface QuizzCoverPageProps {
  readonly design: Design;
  readonly Icon: IconComponent;
  readonly title: string;
  readonly text: string;
  readonly buttonLabel: string;
  /**
   * Reached by two ways, the button and the keyboard, so it must not count on a press event or on
   * the button having focus.
   */
  readonly onPress: () => void;
  /**
   * Stands between the text and the button, and shares the column's gap of 16.
   */
  readonly children?: ReactNode;
}

/** A page in place of the question: what comes, or why nothing does, and the one way on. */
export const QuizzCoverPage = ({
  design,
  Icon,
  title,
  text,
  buttonLabel,
  onPress,
  children,
}: QuizzCoverPageProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  // The fallback covers a main colour that is null or undefined. The disc uses the same colour at
  // 12 percent, so the icon stands out on its own tint.
  const color = design.mainColor ?? Tokens.color.text.neutral.primary;
  // Listens as long as the page is mounted, with no condition of its own. A caller that shows
  // something over this page has to reckon with the keys still calling onPress.
  useKeyPress(ACTION_KEYS.NEXT, onPress, { delay: KEY_PRESSED_DELAY });
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.column}>
        <View style={[styles.disc, { backgroundColor: alpha(color, 0.12) }]}>
          <Icon size={48} weight="fill" color={color} />
        </View>
        <Heading namespace="Vedo" level={isLarge ? 3 : 4} style={styles.centred}>
          {title}
        </Heading>
        <Body type="regular-2" color={Tokens.color.text.neutral.secondary} style={styles.centred}>
          {text}
        </Body>
        {children}
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={color}
          label={buttonLabel}
          onPress={onPress}
          containerStyle={styles.button}
          style={styles.fullWidth}
        />
      </View>
    </ScrollView>
  );
};

/**
 * With flexGrow the content is at least as high as the screen, which is what lets justifyContent
 * centre it; a longer text still grows beyond that and scrolls. The disc is 96 wide, twice the
 * icon's 48. The button's container grows from 220 with its label, and the button fills it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  content: { flexGrow: 1, justifyContent: 'center', padding: 24 },
  column: {
    width: '100%',
    maxWidth: CAPSULE_SIMPLE_QUESTION_WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    gap: 16,
  },
  disc: {
    width: 96,
    height: 96,
    borderRadius: Look.corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  centred: { textAlign: 'center' },
  button: { minWidth: 220, marginTop: 16 },
  fullWidth: { width: '100%' },
});
