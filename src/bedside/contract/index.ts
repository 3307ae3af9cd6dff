// What the application and the services of the bedside device have agreed on. It imports nothing
// of the application, so that the simulated services can share it.

export * from './alarms';
export * from './devices';
export { addressOf, methodOf, type Route } from './route';
export * from './services';
