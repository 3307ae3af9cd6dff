export { DevicePositioning, type DevicePositioningProps } from './DevicePositioning';
export { phoneWatch, type PhoneReading } from './phoneWatch';
