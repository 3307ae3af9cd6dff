export { startWifiChange } from './flow/startWifiChange';
export { keepSettingWaitingLights } from './wifi/waitingLights';
