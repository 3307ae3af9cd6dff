export { Endpoint } from './Endpoint';
export { useNextAlarmText } from './useNextAlarmText';
