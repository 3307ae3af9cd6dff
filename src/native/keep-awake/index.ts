export { useKeepAwake } from './keepAwake';
