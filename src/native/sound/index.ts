export { getSoundAddress } from './getSoundAddress';
