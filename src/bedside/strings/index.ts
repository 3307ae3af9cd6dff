export { alarmLocalization } from './alarmLocalization';
export { bedsideLocalization } from './bedsideLocalization';
