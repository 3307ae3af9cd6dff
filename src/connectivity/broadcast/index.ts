export { BleBroadcastSettingContextProvider } from './setting/BleBroadcastSettingContextProvider';
