/*
 * Shows the steps of a tip as tabs without a tab bar or swiping, so moving on is left to the
 * header, the footer and the steps themselves. StepNavigator makes one tab for each step and puts
 * the list into a context. The navigator then draws StepFrame around the current tab, which reads
 * that list again and passes it with the current step to header and footer.
 */
import { createContext, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { BroughtBackNotice } from '@/common/forms/BroughtBackNotice';
import { createCustomTopTabNavigator } from '@/common/navigation/navigators/createCustomTopTabNavigator';
import type { NavigatorWrapper } from '@/common/navigation/navigators/types';
import { TIPS_EDITION_STACK_ROUTES as ROUTES } from '@/common/navigation/routes';
import { DESKTOP_SMALL_CONTAINER_WIDTH } from '@/common/page/desktopLayout';
import { Look } from '@/design-system/tokens/look';
import { DropFoundChangesContext } from '../stack/editionContext';
import type { EditStep } from './editSteps';
import { TipsEditFooter } from './TipsEditFooter';
import { TipsEditStepHeader } from './TipsEditStepHeader';

const Tabs = createCustomTopTabNavigator();
/**
 * The frame is handed over as a component and called by the navigator, so it can't be given the
 * steps as a prop.
 */
const StepsContext = createContext<readonly EditStep[]>([]);

const StepFrame: NavigatorWrapper = ({ navigation, state, children }) => {
  // Looks one route below this one in the surrounding stack to learn where the editor came from.
  // For the first route the index is 0 - 1 = -1, which finds nothing, so opener is undefined and
  // isOpenedFromSteps false. The same holds without a parent.
  const around = navigation.getParent()?.getState();
  const opener = around?.routes[around.index - 1]?.name;
  // Undefined unless changes from an earlier session were found, and again once they are dropped;
  // the notice comes and goes with it.
  const dropFound = use(DropFoundChangesContext);
  // Header and footer get the same object, so they can't disagree about the current step. Step
  // names double as route names, which is why onStepPress can navigate with one directly.
  const place = {
    steps: use(StepsContext),
    stepName: state.routes[state.index]?.name,
    onStepPress: (name: string) => navigation.navigate(name),
  };
  return (
    <View style={styles.page}>
      <TipsEditStepHeader {...place} isOpenedFromSteps={opener === ROUTES.AddVideoTimelineWeb} />
      {dropFound && (
        <View style={styles.notice}>
          <View style={styles.column}>
            <BroughtBackNotice onDrop={dropFound} />
          </View>
        </View>
      )}
      <View style={styles.step}>{children}</View>
      <TipsEditFooter {...place} />
    </View>
  );
};

/** The steps of one kind of tip, one at a time, between header and footer. */
export const StepNavigator = ({ steps }: { readonly steps: readonly EditStep[] }) => (
  <StepsContext value={steps}>
    <Tabs.Navigator
      WrapperComponent={StepFrame}
      initialRouteName={steps[0]?.stepName}
      tabBar={() => null}
      screenOptions={{ lazy: true, swipeEnabled: false, animationEnabled: false, sceneStyle: styles.scene }}
    >
      {steps.map(({ stepName, component }) => (
        <Tabs.Screen key={stepName} name={stepName} component={component as never} />
      ))}
    </Tabs.Navigator>
  </StepsContext>
);

/**
 * The notice is centred and no wider than a small desktop container, while the step below takes
 * all the height that header, notice and footer leave.
 */
const styles = StyleSheet.create({
  notice: { alignItems: 'center', paddingTop: 12, paddingHorizontal: 16 },
  column: { width: '100%', maxWidth: DESKTOP_SMALL_CONTAINER_WIDTH },
  page: { flex: 1, backgroundColor: Look.color.page },
  step: { flex: 1 },
  scene: { backgroundColor: Look.color.page },
});
