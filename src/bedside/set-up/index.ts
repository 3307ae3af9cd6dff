export { startWifiChange } from './flow/startWifiChange';
