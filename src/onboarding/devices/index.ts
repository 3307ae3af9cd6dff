// This folder is loaded at every start with an account. The check itself is only loaded when it
// first runs.
export { registerDeviceConnectionStateMachine } from './registerDeviceConnectionStateMachine';
