import type { ComponentType } from 'react';

import type { OobeWorkflowMediator } from './createWorkflowNavigator';
import type { OobeObtainer, OobeTransitions } from './transitions';

export interface OobeWorkflowOptions {
  /**
   * Leads to what follows in the chain, with or without a network. It counts only while this
   * workflow is the current one, so a late timer or a second call does no harm.
   */
  onComplete: (workflowName: string, data?: Record<string, unknown>) => void;
}

/** One step of onboarding. It is made anew each time its route opens. */
export interface OobeWorkflow {
  /** The key under which it is registered. That key is what counts. */
  name?: string;
  getNavigator: () => ComponentType;
  transitions?: OobeTransitions;
  obtainer?: OobeObtainer;
  mediator?: OobeWorkflowMediator;
}

export type OobeWorkflowFactory = (options: OobeWorkflowOptions) => OobeWorkflow;

declare module '#core/manifest' {
  interface DomainManifest {
    /** The domain's steps of onboarding, by name. */
    setupWorkflows?: Readonly<Record<string, { createWorkflow: OobeWorkflowFactory }>>;
  }
}
