export { UserPersona, type DisplayContext } from './DisplayContext';
export { displayContextSubject, initializeDisplayContext } from './displayContextSubject';
export { useDisplayContext } from './useDisplayContext';
