import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { PageTable } from '#core/manifest';
import { createWrapperPages } from '#core/navigation';
import { styledStackConfig } from '#ui/tokens';

export type OobeStepEvent = 'onStepInitialize' | 'onStepComplete' | 'onStepGoBack';

/** Decides which of a workflow's pages is next. Events that it doesn't need resolve at once. */
export interface OobeWorkflowMediator<
  Page extends string = string,
  Data = Record<string, unknown>,
> {
  send(pageName: Page, event: OobeStepEvent, data?: Data): Promise<void>;
}

/** The props of each page in a workflow with a mediator. */
export interface OobeStepProps<Data = Record<string, unknown>> {
  send: (event: OobeStepEvent, data?: Data) => Promise<void>;
}

const Stack = createNativeStackNavigator();
const SCREEN_OPTIONS = { ...styledStackConfig, headerShown: false };

/** Creates a stack of these pages without a header. It opens with the first. */
export function createWorkflowNavigator(pages: PageTable): ComponentType {
  const screens = createWrapperPages(pages);

  return function WorkflowNavigator() {
    return <Stack.Navigator screenOptions={SCREEN_OPTIONS}>{screens}</Stack.Navigator>;
  };
}

/** Creates pages whose `send` calls the mediator with the page's own name. */
export function withMediator<Page extends string, Data>(
  mediator: OobeWorkflowMediator<NoInfer<Page>, Data>,
  screens: Record<Page, ComponentType<OobeStepProps<NoInfer<Data>>>>,
): PageTable {
  const pages: Record<string, PageTable[string]> = {};
  for (const name in screens) {
    const Screen: ComponentType<OobeStepProps<Data>> = screens[name];
    const send = (event: OobeStepEvent, data?: Data) => mediator.send(name, event, data);
    pages[name] = { screen: () => <Screen send={send} /> };
  }
  return pages;
}
