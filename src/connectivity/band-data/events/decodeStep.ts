import { toUint8Array } from 'js-base64';

import type { FitnessDataBatch } from '#native';
import { FitnessData } from '#native/band-messages';

import { combineHiLo } from '../hiLo';
import { defineStep } from '../MutationWorkflowContext';

/** The decoder ignores foreign characters, so the text is checked first. */
const BASE64 = /^[A-Za-z\d+/]+={0,2}$/;
/** Later times have no ISO 8601 form that the service can read. */
const LATEST_START = Date.UTC(9999, 0);

export interface DecodedBatch {
  message: FitnessData;
  metadata: FitnessDataBatch['metadata'];
}

export const startOf = (message: FitnessData) =>
  combineHiLo(message.startMillisecondsHi, message.startMillisecondsLo);

/** Decodes a batch of the band. Throws if the text isn't Base64, or no batch. */
function decodeBase64FitnessData(text: string): FitnessData {
  if (!BASE64.test(text)) throw new SyntaxError('The batch is no Base64.');

  const message = FitnessData.decode(toUint8Array(text));
  const start = startOf(message);
  if (start === 0 || start > LATEST_START) throw new RangeError('The batch has no usable time.');
  return message;
}

export const decodeStep = defineStep(
  'decodeStep',
  ({ fitnessData: batches }: { fitnessData: FitnessDataBatch[] }) => {
    const output: DecodedBatch[] = [];
    const stepMessages: string[] = [];
    for (const { fitnessData, metadata } of batches) {
      try {
        output.push({ message: decodeBase64FitnessData(fitnessData), metadata });
      } catch {
        // The message leaves out the text, as messages are logged and this is health data.
        stepMessages.push(`Failed to decode a batch of ${fitnessData.length} characters`);
      }
    }

    const stepMetrics = { DecodeFailures: stepMessages.length, InputBatches: batches.length };
    return { output, stepMetrics, stepMessages };
  },
);
