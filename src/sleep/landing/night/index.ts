// The parts of a night's graphs.

export { createHypnogramStageConfigs, type WakeStagePage } from './createHypnogramStageConfigs';
export { lightDisturbanceColor } from './lightDisturbanceColor';
export { LightDisturbancesDayGraphWithPopover } from './LightDisturbancesDayGraphWithPopover';
