// The pipeline's texts on which the application may rely. Phones have others too.

import type { DataPipelineEvent } from '#native';

/** Whether the trace needs neither the band nor the network any more. */
export const hasStopped = ({ overallStatus }: DataPipelineEvent) =>
  ['NoData', 'Failed', 'Paused'].includes(overallStatus);

/** Whether the band is being read. These stages have no fixed names, unlike the two that follow. */
export const isReading = ({ currentStage }: DataPipelineEvent) =>
  currentStage !== 'UploadToCloud' && currentStage !== 'DownChannel';
