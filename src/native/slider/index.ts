export { NativeSlider } from './NativeSlider';
