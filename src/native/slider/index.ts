export { NativeSlider } from './NativeSlider';
export type { NativeSliderProps } from './NativeSliderProps';
