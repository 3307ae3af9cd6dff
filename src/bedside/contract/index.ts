// What the services of the bedside device are asked, and what they answer.

export * from './alarms';
export * from './devices';
export { addressOf, methodOf, type Route } from './route';
export * from './services';
