/*
 * Puts a numbered step of the sign-in into its frame, once for large screens and once for phones.
 * Both wrappers split their props alike: what concerns the frame goes to
 * `CommonLoginViewsWrapper`, and the rest goes on to `CommonWrapperHeader`. The large one places
 * the header among the children, the small one in the `HeaderComponent` slot of the frame.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { CommonLoginViewsWrapper } from './CommonLoginViewsWrapper';
import { CommonWrapperHeader } from './CommonWrapperHeader';

/**
 * A prop added here reaches the header by itself through the rest spread, unless a wrapper takes
 * it out by name.
 */
export interface ValidationWrapperProps {
  readonly label: string;
  readonly onGoBack?: () => void;
  readonly hideTabs?: boolean;
  readonly mainColor: string;
  readonly nbrSteps?: number;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly children: ReactNode;
  readonly currentStep?: number;
  readonly wrapperStyle?: StyleProp<ViewStyle>;
  readonly showGoBackBtn?: boolean;
  /**
   * Counts as true when left out, in both wrappers: only an explicit `false` turns it off.
   */
  readonly displaySupportEmail?: boolean;
}

interface LargeProps extends ValidationWrapperProps {
  readonly backgroundImage?: string;
}

/** A numbered step in a card, on large screens. */
export const CommonValidationViewsLargeWrapper = ({
  onGoBack,
  mainColor,
  children,
  showGoBackBtn,
  backgroundImage,
  displaySupportEmail = true,
  ...headerProps
}: LargeProps) => (
  <CommonLoginViewsWrapper
    onGoBack={onGoBack}
    mainColor={mainColor}
    showGoBackBtn={showGoBackBtn}
    backgroundImage={backgroundImage}
    displaySupportEmail={displaySupportEmail}
    useDesktopMode={false}
  >
    <CommonWrapperHeader
      {...headerProps}
      switchTabsColor
      mainColor={mainColor}
      wrapperStyle={[styles.header, headerProps.wrapperStyle]}
    />
    {children}
  </CommonLoginViewsWrapper>
);

/** A numbered step on phones: its header stands in the coloured zone. */
export const CommonValidationViewsSmallWrapper = ({
  onGoBack,
  mainColor,
  children,
  showGoBackBtn,
  displaySupportEmail = true,
  ...headerProps
}: ValidationWrapperProps) => (
  <CommonLoginViewsWrapper
    onGoBack={onGoBack}
    mainColor={mainColor}
    showGoBackBtn={showGoBackBtn}
    displaySupportEmail={displaySupportEmail}
    HeaderComponent={<CommonWrapperHeader {...headerProps} mainColor={mainColor} />}
  >
    {children}
  </CommonLoginViewsWrapper>
);

/**
 * The caller's `wrapperStyle` comes later in the style array, so its own bottom margin wins over
 * this one.
 */
const styles = StyleSheet.create({ header: { marginBottom: 20 } });
