// What a developer has overridden is applied to a copy, and only in a debug build.

import { useMemo } from 'react';

import { DEFAULT_HAS_OMIT_FEATURE_STATUS } from '#biometrics/data';
import { isDebugBuild } from '#platform/utilities';

import type {
  SleepBiometrics,
  SleepSourceAttributes,
  SleepSummarySchema,
} from '../schema/SleepSummarySchema';
import { available, toBiometric } from '../schema/values';
import {
  useDebugEnvironmentOverrides,
  useDebugSourceAttributesOverrides,
  type DebugEnvironmentOverrideState,
  type DebugSourceAttributesOverrideState,
} from './controls';

type Schema = SleepSummarySchema | null;

function overrideEnvironment(schema: Schema, override: DebugEnvironmentOverrideState): Schema {
  // Handing back the same object, not a copy, lets components that compare by identity see no
  // change.
  if (!schema || override.type === 'no-override' || !isDebugBuild()) return schema;

  // The figures of the night are kept and the room's replace their namesakes, so the spread has to
  // come first. The skin temperature is omitted whatever the summary held.
  const biometrics: SleepBiometrics = {
    ...schema.data.biometrics,
    AmbientLightLevel: toBiometric(override.AmbientLightLevel),
    LightDisturbances: toBiometric(override.LightDisturbances),
    RoomHumidity: toBiometric(override.RoomHumidity),
    RoomTemperature: toBiometric(override.RoomTemperature),
    SkinTemperature: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  };
  // A day has light intervals but no graphs, so it is finished here. For the rest of the function
  // the type is narrowed to weeks and months.
  if (schema.type === 'D') {
    const { sleepEnvironmentalArchitecture } = override;
    return { ...schema, data: { ...schema.data, biometrics, sleepEnvironmentalArchitecture } };
  }

  // The points replace only the room's series and the skin temperature's. Scores, durations and
  // the other series stay as the service gave them.
  const graphData = {
    ...schema.data.graphData,
    AmbientLightLevelDataPoints: available(override.AmbientLightLevelDataPoints),
    LightDisturbancesDataPoints: available(override.LightDisturbancesDataPoints),
    RoomHumidityDataPoints: available(override.RoomHumidityDataPoints),
    RoomTemperatureDataPoints: available(override.RoomTemperatureDataPoints),
    SkinTemperatureDataPoints: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  };
  // Weeks and months are told apart, as the types of their data differ.
  return schema.type === 'W'
    ? { ...schema, data: { ...schema.data, biometrics, graphData } }
    : { ...schema, data: { ...schema.data, biometrics, graphData } };
}

function overrideSource(schema: Schema, override: DebugSourceAttributesOverrideState): Schema {
  // Only days say which device recorded them, so weeks, months and a missing summary pass through
  // untouched.
  if (schema?.type !== 'D' || override.type === 'no-override' || !isDebugBuild()) return schema;

  const sourceAttributes: SleepSourceAttributes =
    override.type === 'device'
      ? { type: 'Device', deviceTypeId: override.deviceTypeId }
      : { type: 'Unknown' };
  return { ...schema, data: { ...schema.data, sourceAttributes } };
}

export function useDebugOverrideSleepSchema(schema: Schema): Schema {
  const [environment] = useDebugEnvironmentOverrides();
  const [source] = useDebugSourceAttributesOverrides();
  // The two steps change different fields, so neither undoes the other. The memo keeps the copy's
  // identity between renders: without it an active override would yield a new object each time and
  // set off whatever depends on the summary.
  return useMemo(
    () => overrideSource(overrideEnvironment(schema, environment), source),
    [schema, environment, source],
  );
}
