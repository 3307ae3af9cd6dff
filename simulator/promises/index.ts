export { keepPromised, type Promised } from './keepPromised';
export { unpromised } from './unpromised';
