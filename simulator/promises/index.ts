export { keepPromised, type Promised } from './keepPromised';
export { unpromised, type UnpromisedForm } from './unpromised';
