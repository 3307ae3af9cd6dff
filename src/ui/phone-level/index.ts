export { startAngleStreaming, startFullAngleStreaming } from './angleStreaming';
export { DevicePositioning } from './DevicePositioning';
export { isPitchWithinThreshold } from './isPitchWithinThreshold';
export { PhoneLevel } from './PhoneLevel';
export { ScrimDark } from './pictures';
