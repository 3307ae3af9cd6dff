export { startAngleStreaming, startFullAngleStreaming } from './angleStreaming';
export { DevicePositioning } from './DevicePositioning';
export { HelpButton } from './HelpButton';
export { isPitchWithinThreshold } from './isPitchWithinThreshold';
export { PhoneLevel } from './PhoneLevel';
export { ScrimDark } from './pictures';
export { usePhoneStand } from './usePhoneStand';
