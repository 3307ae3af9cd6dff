// Those of the programs alone. Each subject's own picture is the kit's: `SleepPicture`.
export * from './icons';
export * from './marks';
export * from './scenes';
export * from './things';
// The results show a subject as all others do.
export { TonePicture as LabVbmResultsCard } from './things';
