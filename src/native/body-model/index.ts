export { BodyModelError } from './BodyModelProps';
export { NativeBodyModel } from './NativeBodyModel';
