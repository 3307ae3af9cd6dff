// Every start with an account loads this room. The check itself is loaded when it first runs.
export { registerDeviceConnectionStateMachine } from './registerDeviceConnectionStateMachine';
