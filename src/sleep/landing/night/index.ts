// What a night's graphs are made of.

export { createHypnogramStageConfigs, type WakeStagePage } from './createHypnogramStageConfigs';
export { lightDisturbanceColor } from './lightDisturbanceColor';
export { LightDisturbancesDayGraphWithPopover } from './LightDisturbancesDayGraphWithPopover';
