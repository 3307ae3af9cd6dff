// The pages of this room are opened by name, through activity's manifest.
export { MultiTabDebugPage } from './MultiTabDebugPage';
export { ActivityDebugSettings } from './overrides/ActivityDebugSettings';
