export { appLocalization, type ActivityStringKey } from './appLocalization';
