// Load it lazily: the checklist shows this page to testers.
export { default as DebugFeatures } from './DebugFeatures';
