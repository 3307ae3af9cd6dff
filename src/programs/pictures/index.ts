// Pictures that only the programs use. General ones are in the kit, such as `SleepPicture`.
export * from './icons';
export * from './marks';
export * from './scenes';
export * from './things';
// The results use the same picture for this subject as all other pages.
export { TonePicture as LabVbmResultsCard } from './things';
