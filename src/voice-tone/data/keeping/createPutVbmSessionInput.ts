import { getPlatformName, type QueuedToneSession } from '#native';
import { DataSourceType, SessionSubtype, Unit } from '#platform/health-data';
import { BuildInfo } from '#platform/utilities';

import { generateLocalDayStringFromUTCDate } from '../records';
import type { PutVbmSessionInput } from '../sessions';

const SUBTYPES = [
  SessionSubtype.VbmAutoDutyCycle,
  SessionSubtype.VbmLive,
  SessionSubtype.VbmManual,
];

const unit = Unit.Scalar;
const scalar = (amount: number) => ({ amount, unit });
const vector = (numbers: number[]) => ({ vector: numbers, unit });

const getDataSource = () => ({
  type: DataSourceType.Rossel,
  identifier: 'VBM_RIVUZE',
  deviceMetadata: { model: BuildInfo.getDeviceModel() },
  softwareMetadata: {
    version: BuildInfo.getApplicationVersion(),
    platform: getPlatformName(),
    platformVersion: BuildInfo.getOSVersion(),
  },
});

/** The day is the one of the person's time zone at the start, whatever the phone's zone is now. */
function createVbmSessionInputUsingLocalTime(
  { sessionId, startTime, endTime, sessionSubtype }: QueuedToneSession,
  offset: number,
): PutVbmSessionInput['session'] {
  return {
    id: sessionId,
    startTime,
    endTime,
    dayString: generateLocalDayStringFromUTCDate(startTime, offset),
    localTimeOffset: offset,
    sessionSubtype:
      SUBTYPES.find((subtype) => subtype === sessionSubtype) ?? SessionSubtype.VbmLive,
    dataSource: getDataSource(),
  };
}

function convertVbmSessionItemToPutVbmSessionSummaryInput(
  item: QueuedToneSession,
): PutVbmSessionInput['summary'] {
  return {
    activation: scalar(item.activation),
    valence: scalar(item.valence),
    positivity: scalar(item.positivity),
    energy: scalar(item.energy),
    activationConfidence: scalar(item.activationConfidence),
    valenceConfidence: scalar(item.valenceConfidence),
    amountOfSpeech: scalar(Date.parse(item.endTime) - Date.parse(item.startTime)),
    sessionConfidence: scalar(1),
    numberOfUtterances: scalar(item.utterances.length),
    clusterVector: vector(item.clusterVector),
    descriptorVector: vector(item.descriptorVector),
    vbm2DBin: vector([item.pe2DBin]),
    vbm2DBinDist: vector(item.pe2DBinDist),
    descriptorOrder: vector([]),
    // Words are left out, because they follow from the vectors.
    utterances: item.utterances.flatMap((utterance, place) =>
      utterance ? { ...utterance, id: utterance.id ?? `${item.sessionId}/${place}` } : [],
    ),
  };
}

/**
 * The data on a conversation that leaves the phone: no sound, no words, no meeting. The offset is
 * from UTC, in hours, where it was held.
 */
export const createPutVbmSessionInput = (
  item: QueuedToneSession,
  offset: number,
): PutVbmSessionInput => ({
  session: createVbmSessionInputUsingLocalTime(item, offset),
  summary: convertVbmSessionItemToPutVbmSessionSummaryInput(item),
});
