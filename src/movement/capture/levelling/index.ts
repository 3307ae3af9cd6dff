export { createPersonDetectionPollRunner } from './createPersonDetectionPollRunner';
export { DevicePositioning, type DevicePositioningProps } from './DevicePositioning';
export { phoneWatch, type PhoneReading } from './phoneWatch';
export { headAnklesProcessor, insideBoxProcessor } from './processors';
export { useTimer } from './useTimer';
