export { planExperimentReminders, removeAllExperimentReminders } from './reminders';
