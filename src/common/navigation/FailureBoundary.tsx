/*
 * Catches an error that the screens beneath it throw while rendering and puts a page with two
 * buttons in their place. The error takes two paths: one sets the failed flag, so that the next
 * render shows the page, and the other hands the error and its component stack to the crash
 * reporting. Both buttons end in the same retry, which clears the flag and renders the children
 * anew. Errors of event handlers and promises don't arrive here, as React gives them to no
 * boundary.
 */
import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { resetRoot } from './navigationService';
import { DRAWER_INITIAL_ROUTE } from './routes';

/**
 * The new root state holds a single route, so nothing of the old history is left to go back to.
 */
const goHome = (): void => resetRoot({ index: 0, routes: [{ name: DRAWER_INITIAL_ROUTE }] });

const FailurePage = ({ onRetry }: { readonly onRetry: () => void }) => {
  const t = useTranslate();
  const color = useAppSelector(getMainColor);
  return (
    <View role="alert" style={styles.page}>
      <Text style={styles.text}>{t('global-user:lesson.externalContent.errorMessage')}</Text>
      <APPLabelButtonDWQ
        size="large"
        variant="primary-default"
        color={color}
        label={t('global-user:retry')}
        onPress={onRetry}
      />
      <APPLabelButtonDWQ
        size="large"
        variant="secondary-default"
        color={color}
        label={t('global-user:home.title')}
        onPress={() => {
          // The reset comes first: a retry alone would render the children on the route that has
          // just failed.
          goHome();
          onRetry();
        }}
      />
    </View>
  );
};

interface FailureBoundaryState {
  readonly hasFailed: boolean;
}

/** Keeps the failure of a screen to that screen: it says so, and offers another try or the way home. */
export class FailureBoundary extends Component<PropsWithChildren, FailureBoundaryState> {
  override state: FailureBoundaryState = { hasFailed: false };

  static getDerivedStateFromError(): FailureBoundaryState {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown, { componentStack }: { componentStack?: string | null }): void {
    captureException(error, { componentStack });
  }

  /**
   * An arrow property, so that `this` holds when the page calls it as a plain callback. Children
   * that throw again set the flag once more, and the page returns.
   */
  private readonly retry = (): void => this.setState({ hasFailed: false });

  override render(): ReactNode {
    return this.state.hasFailed ? <FailurePage onRetry={this.retry} /> : this.props.children;
  }
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: Look.color.surface,
  },
  text: { ...Look.type.title, color: Look.color.text, textAlign: 'center' },
});
