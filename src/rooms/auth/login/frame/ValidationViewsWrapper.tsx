/*
 * Joins a step's header to the common page frame, in one of two arrangements. On large frames the
 * header sits inside the card above the content; on small ones it is handed over as
 * HeaderComponent. ValidationFrame and the common wrapper both ask useHasLargeFrame, and both keep
 * the answer of their first render, so the arrangement and the frame around it agree.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { CommonLoginViewsWrapper, useHasLargeFrame } from './CommonLoginViewsWrapper';
import { CommonWrapperHeader } from './CommonWrapperHeader';

interface ValidationWrapperProps {
  /**
   * This and the other header props, from the tabs and step numbers to the styles, travel together
   * as headerProps to CommonWrapperHeader.
   */
  readonly label: string;
  readonly onGoBack?: () => void;
  readonly hideTabs?: boolean;
  readonly mainColor: string;
  readonly nbrSteps?: number;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly children: ReactNode;
  readonly currentStep?: number;
  /**
   * Styles the header, not the frame. In the card it is merged after the header's own bottom
   * margin and can override it.
   */
  readonly wrapperStyle?: StyleProp<ViewStyle>;
  readonly showGoBackBtn?: boolean;
  /**
   * Both arrangements take a missing value as true, so a page without the support address has to
   * pass false.
   */
  readonly displaySupportEmail?: boolean;
}

/**
 * The picture is kept apart because the small arrangement has no use for it: ValidationFrame takes
 * it out of the props and gives it to the large one.
 */
export interface ValidationFrameProps extends ValidationWrapperProps {
  readonly backgroundImage?: string;
}

/** A numbered step in a card, on large screens. */
const CommonValidationViewsLargeWrapper = ({
  onGoBack,
  mainColor,
  children,
  showGoBackBtn,
  backgroundImage,
  displaySupportEmail = true,
  ...headerProps
}: ValidationFrameProps) => (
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
const CommonValidationViewsSmallWrapper = ({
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

/** A numbered step, for every window. */
export const ValidationFrame = ({ backgroundImage, ...props }: ValidationFrameProps) =>
  useHasLargeFrame() ? (
    <CommonValidationViewsLargeWrapper {...props} backgroundImage={backgroundImage} />
  ) : (
    <CommonValidationViewsSmallWrapper {...props} />
  );

/**
 * Space between header and content inside the card; the small arrangement doesn't use it.
 */
const styles = StyleSheet.create({ header: { marginBottom: 20 } });
