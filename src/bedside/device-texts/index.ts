export { appLocalization } from './appLocalization';
