/*
 * Shows all catalogue sections on one scrolling page, below two switches whose state lives in the
 * page. The contrast switch decides which store the Provider hands down, and the other one turns
 * the direction of the sections alone, while the heading and the switches stay as they are.
 */
import { Suspense, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { Provider } from 'react-redux';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Switch } from '@/design-system/controls/Switch';
import { HStack } from '@/design-system/layout/HStack';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { Tokens } from '@/design-system/tokens/tokens';
import { Heading } from '@/design-system/typography/Heading';
import { getPageQuery } from '@/platform/pageAddress/pageAddress';
import { sections } from './sections/sections';
import { useContrastStore } from './useContrastStore';

/**
 * A component of its own because useAppSelector needs a Provider above it, and the page itself is
 * what renders that Provider.
 */
const Sections = () => {
  const color = useAppSelector(getMainColor);
  return sections.map(({ name, Section }) => <Section key={name} color={color} />);
};

/**
 * Every control in its variants, sizes and states, to look at and to test. Development builds open it under
 * "/controls"; "?contrast=1" and "?rtl=1" start it in high contrast and from right to left.
 */
const ControlsPage = () => {
  const query = getPageQuery();
  // The address gives only the first value. From then on the switch alone decides, and the address
  // is not rewritten.
  const [isHighContrast, setIsHighContrast] = useState(Boolean(query.contrast));
  const [isRightToLeft, setIsRightToLeft] = useState(Boolean(query.rtl));
  const store = useContrastStore(isHighContrast);
  const direction = isRightToLeft ? 'rtl' : 'ltr';

  // Suspense has no fallback, so a section that suspends leaves the place of the sections empty
  // while the switches stay on show.
  return (
    <Provider store={store}>
      <DesignSystemProvider>
        <ScrollView role="main" contentContainerStyle={styles.page} style={styles.scroller}>
          <Heading namespace="Vedo" level={1}>
            Controls
          </Heading>
          <HStack spacing="xxl" flexWrap="wrap">
            <Switch
              label="High contrast"
              labelPosition="right"
              size="medium"
              isChecked={isHighContrast}
              onChange={setIsHighContrast}
            />
            <Switch
              label="Right to left"
              labelPosition="right"
              size="medium"
              isChecked={isRightToLeft}
              onChange={setIsRightToLeft}
            />
          </HStack>
          {/* The browser takes the direction as an attribute, phones as a style. */}
          <View {...({ dir: direction } as ViewProps)} style={[styles.sections, { direction }]}>
            <Suspense>
              <Sections />
            </Suspense>
          </View>
        </ScrollView>
      </DesignSystemProvider>
    </Provider>
  );
};

export default ControlsPage;

/**
 * The page fills the width up to 1100, and the automatic margins centre it beyond that: 1400 of
 * room leaves 150 on either side.
 */
const styles = StyleSheet.create({
  scroller: { backgroundColor: Tokens.color.background.base.primary },
  page: {
    gap: Tokens.spacing.lg,
    padding: Tokens.spacing.lg,
    width: '100%',
    maxWidth: 1100,
    marginHorizontal: 'auto',
  },
  sections: { gap: Tokens.spacing.lg },
});
