// Import namespaces and the deserializer only through this file, as it registers all classes for
// decoding. This matters if the bundler loads modules only when they are used.

import type { RecordClass } from './model/fields';
import { type Decoder, registerDecoder, ZPXDeserializer } from './model/ZPXDeserializer';
import * as Activity from './namespaces/activity';
import * as RivuzeCapabilities from './namespaces/capabilities';
import * as Core from './namespaces/core';
import * as Discover from './namespaces/discover';
import * as Fitness from './namespaces/fitness';
import * as Homepage from './namespaces/homepage';
import * as Insights from './namespaces/insights';
import * as Interventions from './namespaces/interventions';
import * as Notifications from './namespaces/notifications';
import * as Nutrition from './namespaces/nutrition';
import * as OrvelLR from './namespaces/orvelLR';
import * as PersonalizedFitnessPlans from './namespaces/personalizedFitnessPlans';
import * as Sleep from './namespaces/sleep';
import * as Test from './namespaces/testRecords';

const namespaces = {
  Homepage,
  RivuzeCapabilities,
  Insights,
  Interventions,
  Discover,
  OrvelLR,
  Nutrition,
  PersonalizedFitnessPlans,
  Activity,
  Sleep,
  Fitness,
  Test,
  Notifications,
  Core,
};

/**
 * The newest revision of each namespace that can be decoded here. If a record changes, it gets a
 * new class with the new revision as its version. The old class stays, for payloads that are still
 * in use.
 */
export const WidgetNamespaceVersion = {
  Homepage: 6,
  RivuzeCapabilities: 25,
  Insights: 5,
  Interventions: 1,
  Discover: 7,
  OrvelLR: 1,
  Nutrition: 2,
  PersonalizedFitnessPlans: 2,
  Activity: 2,
  Sleep: 1,
  Fitness: 1,
  Test: 1,
  Notifications: 1,
  Core: 8,
} as const satisfies Record<keyof typeof namespaces, number>;

for (const classes of Object.values<Record<string, Decoder | RecordClass>>(namespaces)) {
  for (const declared of Object.values(classes)) {
    if ('identifier' in declared) registerDecoder(declared);
  }
}

export {
  Activity,
  Core,
  Discover,
  Fitness,
  Homepage,
  Insights,
  Interventions,
  Notifications,
  Nutrition,
  OrvelLR,
  PersonalizedFitnessPlans,
  RivuzeCapabilities,
  Sleep,
  Test,
  ZPXDeserializer,
};
