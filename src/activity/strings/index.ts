export { activityLocalization, type ActivityStringKey } from './activityLocalization';
