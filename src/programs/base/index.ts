export { getString, type ProgramsStringKey } from './strings';
