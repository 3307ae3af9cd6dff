export { NativeBodyModel } from './NativeBodyModel';
