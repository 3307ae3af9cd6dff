import { buildSettings } from '#platform/utilities';

import { getZpcDependencies } from '../dependencies';

/** The build settings with the stages' addresses. */
const ENDPOINT_SETTINGS = {
  prod: 'presentationProdEndpoint',
  gamma: 'presentationGammaEndpoint',
  beta: 'presentationBetaEndpoint',
  alpha: 'presentationAlphaEndpoint',
  local: 'presentationLocalEndpoint',
} as const;

export type Stage = keyof typeof ENDPOINT_SETTINGS;

export interface PresentationServiceEndpoint {
  /** The address, without a slash at its end. */
  uri: string;
  requiresAuth: boolean;
}

let stageOverride: Stage | undefined;

function getStage(): Stage {
  return stageOverride ?? (getZpcDependencies().buildInfo.isDebugBuild() ? 'gamma' : 'prod');
}

export const ZpcConfig = {
  getStage,

  setStageOverride(stage: Stage | undefined): void {
    stageOverride = stage;
  },

  getPresentationServiceEndpoint(): PresentationServiceEndpoint {
    const stage = getStage();
    // A service on a developer's own computer needs no tokens.
    return { uri: buildSettings.get(ENDPOINT_SETTINGS[stage]), requiresAuth: stage !== 'local' };
  },

  /** The alias that identifies the developer, for stages without tokens. */
  getAlias: (): string => buildSettings.get('presentationAlias'),
};
