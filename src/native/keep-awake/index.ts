export { keepAwake, useKeepAwake } from './keepAwake';
