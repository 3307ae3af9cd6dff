import { createChannelManager } from './placements/createChannelManager';
import { createPlacementRegistry } from './placements/createPlacementRegistry';
import { makeManager } from './rendering/makeManager';

function createSettingsManager() {
  const { refresh, ...placements } = createPlacementRegistry();
  return {
    ...placements,
    ...createChannelManager(placements.registerPlacement, placements.getPlacements, refresh),
    ...makeManager(),
  };
}

/** No operation needs its receiver: each may be handed on by itself. */
export type SettingsManager = ReturnType<typeof createSettingsManager>;

let instance: SettingsManager | undefined;

/** Where pages and domains meet: a page names its slots, and any domain fills one. */
export const SettingsManager = {
  getInstance: (): SettingsManager => (instance ??= createSettingsManager()),
};
