export * from './goalTexts';
export * from './loaders';
export * from './planAnswer';
export * from './planUtils';
export * from './workoutCards';
