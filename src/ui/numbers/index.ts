export { formatDurationShort, formatUnitOfTimeValueShort } from './durations/formatDurationShort';
export * from './durations/splitDuration';
export { formatFigure, formatFigureShort, isFigure } from './figures';
export { RivuzeBasicScore } from './hero/RivuzeBasicScore';
export { RivuzeHeroCard } from './hero/RivuzeHeroCard';
export { RivuzeHeroCardLayout } from './hero/RivuzeHeroCardLayout';
export { RivuzeHeroCardSecondaryContainer } from './hero/RivuzeHeroCardSecondaryContainer';
export { RivuzeHeroScore } from './hero/RivuzeHeroScore';
export { RivuzeHeroSecondaryMetric } from './hero/RivuzeHeroSecondaryMetric';
export * from './lockup/durationFormats';
export * from './lockup/measureFormats';
export type { NumberLockupFormatProps, ValueUnitPair } from './lockup/NumberLockupFormatProps';
export { RivuzeNumberLockup, type RivuzeNumberLockupProps } from './lockup/RivuzeNumberLockup';
export { createNumberLockupFormatPropsTime } from './lockup/timeFormat';
export { CardColorProvider, useCardColor } from './ring/cardColor';
export { getActivityRingAnimation } from './ring/ringAnimations';
export { getActivityRingConfig, type RingType } from './ring/ringConfigs';
export type { RingForm } from './ring/ringSizes';
export {
  RivuzeAnimatedCircleV4,
  RivuzeAnimatedCircleV4 as ExperimentalRivuzeAnimatedCircleV4,
  type RivuzeAnimatedCircleV4Props,
} from './ring/RivuzeAnimatedCircleV4';
export { createFirework } from './ring/createFirework';
