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

/** The manager's operations don't need `this`, so each can be passed on alone. */
export type SettingsManager = ReturnType<typeof createSettingsManager>;

let instance: SettingsManager | undefined;

/** Connects pages and domains: a page names its slots, and any domain can fill them. */
export const SettingsManager = {
  getInstance: (): SettingsManager => (instance ??= createSettingsManager()),
};
