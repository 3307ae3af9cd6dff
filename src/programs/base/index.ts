export { getString, type ProgramsStringKey } from './strings';
export type * from './catalogPages';
export type * from './labDomain';
export type * from './records';
