// The requests to the bedside device's services, and their answers.

export * from './alarms';
export * from './devices';
export { addressOf, methodOf, type Route } from './route';
export * from './services';
