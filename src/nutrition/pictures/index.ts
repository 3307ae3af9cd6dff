export {
  EmptyCheckbox,
  FilledCheckbox,
  OffRadioButton,
  OnRadioButton,
} from '#fitness-plan/pictures';
// A meal that was eaten has the same mark as a completed day of a program.
export { RiDezAdherenceYes as AdherenceCheckboxFilled } from '#programs/pictures';

export { getPictureUrl, type PictureFile } from './addresses';
export { FtueHeroVideo } from './films';
export * from './icons';
export * from './things';
export { AdherenceCheckboxEmpty } from './ticks';
