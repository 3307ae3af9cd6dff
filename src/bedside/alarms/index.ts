export { useNextAlarmText } from './useNextAlarmText';
