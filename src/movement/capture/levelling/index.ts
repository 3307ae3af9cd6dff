export { createPersonDetectionPollRunner } from './createPersonDetectionPollRunner';
export { DevicePositioning } from './DevicePositioning';
export { phoneWatch } from './phoneWatch';
export { headAnklesProcessor, insideBoxProcessor } from './processors';
export { useTimer } from './useTimer';
