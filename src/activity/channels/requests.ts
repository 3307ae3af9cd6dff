import { DateTime } from 'luxon';

import { refreshActivitySummaryDataSilo } from '#activity/data';
import { getStoredAccessory } from '#connectivity/accessory';
import { getChannel } from '#connectivity/devices';
import { resolveAgeAsync } from '#live-workout/heart-rate';

import {
  GetStoredAccessoryResponseConverter,
  LiveHeartRateAgeResponseConverter,
} from './converters';

export function refreshSummariesAround(milliseconds: number): void {
  refreshActivitySummaryDataSilo(DateTime.fromMillis(milliseconds));
}

export async function tellAge(): Promise<void> {
  const age = (await resolveAgeAsync()) ?? undefined;
  getChannel(LiveHeartRateAgeResponseConverter).send({ age });
}

export async function tellStoredBand(): Promise<void> {
  const band = await getStoredAccessory();
  getChannel(GetStoredAccessoryResponseConverter).send({
    name: 'GetStoredAccessoryResponse',
    accessory: band
      ? { identifier: band.identifier, transport: band.transport, name: band.name || undefined }
      : undefined,
  });
}
