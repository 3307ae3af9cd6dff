import { createContext, use, useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DomainManifest, PageTable } from '#core/manifest';
import { keepOnboardingStack } from '#onboarding/entry';
import { personalizationPages } from '#onboarding/personalization';
import { createWorkflowNavigator, OOBEContextProvider } from '#onboarding/progress';
import { verificationPages } from '#onboarding/verification';

import { platformOobeWorkflows } from '../chain/platformOobeWorkflows';
import { OobeStart } from './OobeStart';
import { useBackingOut } from './useBackingOut';
import type { OnboardingStack } from './useOnboardingStack';
import { WorkflowRoute } from './WorkflowRoute';

const SetOobeRouteKeyContext = createContext<(stack: OnboardingStack) => void>(() => {});

function StartRoute() {
  return <OobeStart setOobeRouteKey={use(SetOobeRouteKeyContext)} />;
}

function createWorkflowRoutes(
  manifests: readonly DomainManifest[],
  finish: () => Promise<void>,
): PageTable {
  const ofOtherDomains = manifests
    .flatMap(({ setupWorkflows = {} }) => Object.entries(setupWorkflows))
    .map(([name, { createWorkflow }]) => [name, createWorkflow] as const);

  return Object.fromEntries(
    [...Object.entries(platformOobeWorkflows), ...ofOtherDomains].map(([name, createWorkflow]) => [
      name,
      {
        screen: () => <WorkflowRoute {...{ name, createWorkflow, finish }} />,
        // Otherwise iOS takes a swipe that the workflow's own page refuses, and leaves all of it.
        options: { gestureEnabled: false },
      },
    ]),
  );
}

/** Creates the page that contains all of onboarding. `finish` is called after the last workflow. */
export function createOOBEStartPage(
  manifests: readonly DomainManifest[],
  finish: () => Promise<void>,
): ComponentType {
  const OnboardingNavigator = createWorkflowNavigator({
    Start: { screen: StartRoute },
    ...personalizationPages,
    ...verificationPages,
    ...createWorkflowRoutes(manifests, finish),
  });
  // The header looks for a way back only up to this route.
  const Border = createWorkflowNavigator({ OobeStartPage: { screen: OnboardingNavigator } });

  return function OobePage() {
    const [stack, setOobeRouteKey] = useState<OnboardingStack>();
    useEffect(() => stack && keepOnboardingStack(() => stack.reset(['Start'])), [stack]);
    useBackingOut();

    return (
      <View testID="onboarding" style={styles.page}>
        <SetOobeRouteKeyContext value={setOobeRouteKey}>
          <OOBEContextProvider>
            <Border />
          </OOBEContextProvider>
        </SetOobeRouteKeyContext>
      </View>
    );
  };
}

const styles = StyleSheet.create({ page: { flex: 1 } });
