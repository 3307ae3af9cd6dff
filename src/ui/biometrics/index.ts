export { hourMinuteMeridiem } from './hourMinuteMeridiem';
export * from './hypnogram/controls';
export { HypnogramLanes } from './hypnogram/HypnogramLanes';
export type { HypnogramData, HypnogramInterval, HypnogramStage } from './hypnogram/night';
export { RivuzeHypnogram } from './hypnogram/RivuzeHypnogram';
export { RivuzeHypnogramClass } from './hypnogram/RivuzeHypnogramClass';
export { SegmentPopover } from './hypnogram/SegmentPopover';
export { createRivuzeHypnogramTicks, type HypnogramPoint } from './hypnogram/timeline';
