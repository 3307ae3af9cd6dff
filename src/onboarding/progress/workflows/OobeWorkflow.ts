import type { ComponentType } from 'react';

import type { OobeWorkflowMediator } from './createWorkflowNavigator';
import type { OobeObtainer, OobeTransitions } from './transitions';

export interface OobeWorkflowOptions {
  /**
   * Opens what follows in the chain, with or without a network. It only works while this workflow
   * is the current one, so a late timer or a second call does no harm.
   */
  onComplete: (workflowName: string, data?: Record<string, unknown>) => void;
}

/** A step of onboarding. It's created again each time that its route opens. */
export interface OobeWorkflow {
  /** The workflow's name. It's ignored in favor of the key under which it's registered. */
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
