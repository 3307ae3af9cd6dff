export * from './assessments';
export { commonActions } from './commonActions';
export * from './intake';
