export { storeNocturoSettings } from './positionReminderRow';
export { registerContributions } from './registerContributions';
