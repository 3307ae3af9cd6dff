import { nativeModule } from '../nativeModule';
import { isAndroid } from './platform';

export interface DataTransformsContract {
  /** The color for a positivity and an energy from 0 to 100, such as "#4ab8c1". */
  convertPEToColor(positivity: number, energy: number): Promise<string>;
  /**
   * The words that describe emotions, in the order of every descriptor vector. A vector has a
   * weight for each word. It describes those with a weight, the heaviest first.
   */
  getDescriptorOrder(): Promise<string[]>;
}

const onAndroid = nativeModule<DataTransformsContract>('DataTransforms');
const elsewhere = nativeModule<DataTransformsContract>('DataTransformsModule');
const module = () => (isAndroid() ? onAndroid : elsewhere);

export const NativeDataTransforms: DataTransformsContract = {
  convertPEToColor: (...args) => module().convertPEToColor(...args),
  getDescriptorOrder: () => module().getDescriptorOrder(),
};
