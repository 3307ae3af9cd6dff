export { QuickZone } from './QuickZone';
