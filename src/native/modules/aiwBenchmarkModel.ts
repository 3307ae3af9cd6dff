import { nativeModule } from '../nativeModule';

export const ModelType = { Pose: 'Pose', Reps: 'Reps' } as const;
export type ModelType = (typeof ModelType)[keyof typeof ModelType];

/** The processor that runs a model. iOS chooses it itself. */
export const ProcessorType = {
  CPU: 'CPU',
  GPU: 'GPU',
  NNAPI: 'NNAPI',
  XNNPACK: 'XNNPACK',
} as const;
export type ProcessorType = (typeof ProcessorType)[keyof typeof ProcessorType];

export interface AiwBenchmarkModelModule {
  /**
   * Sets the processor for a model. It's used from the next activation of `AiwAlgoOrchestration`
   * on.
   */
  setAlgoProcessor(model: ModelType, processor: ProcessorType): Promise<void>;
  /**
   * Runs the model from this file on a series of pictures, and returns how long that took in
   * milliseconds. The number of pictures isn't settled. It has to fit `maxAndroidBenchmarkMS` in the
   * remote document "RivuzeAiw-1.0", which is 80,000 at first: a phone that takes longer has no
   * workouts by camera.
   */
  benchmarkModel(modelUri: string, processor: ProcessorType): Promise<number>;
}

export const AiwBenchmarkModel = nativeModule<AiwBenchmarkModelModule>('AiwBenchmarkModel');
