import { nativeModule } from '../nativeModule';

export const ModelType = { Pose: 'Pose', Reps: 'Reps' } as const;
export type ModelType = (typeof ModelType)[keyof typeof ModelType];

/** What a model is run by. iOS chooses by itself. */
export const ProcessorType = {
  CPU: 'CPU',
  GPU: 'GPU',
  NNAPI: 'NNAPI',
  XNNPACK: 'XNNPACK',
} as const;
export type ProcessorType = (typeof ProcessorType)[keyof typeof ProcessorType];

export interface AiwBenchmarkModelModule {
  /** From the next activation of `AiwAlgoOrchestration` on. */
  setAlgoProcessor(model: ModelType, processor: ProcessorType): Promise<void>;
  /**
   * Lets the model in that file look at a row of pictures, and answers how long that took:
   * milliseconds.
   */
  benchmarkModel(modelUri: string, processor: ProcessorType): Promise<number>;
}

export const AiwBenchmarkModel = nativeModule<AiwBenchmarkModelModule>('AiwBenchmarkModel');
