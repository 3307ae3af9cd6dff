// The texts of the pipeline that the application may rely on. Phones have others beside them.

import type { DataPipelineEvent } from '#native';

/** It asks for no more: neither of the band nor of the network. */
export const hasStopped = ({ overallStatus }: DataPipelineEvent) =>
  ['NoData', 'Failed', 'Paused'].includes(overallStatus);

/** The stages before these two have no names of their own. */
export const isReading = ({ currentStage }: DataPipelineEvent) =>
  currentStage !== 'UploadToCloud' && currentStage !== 'DownChannel';
