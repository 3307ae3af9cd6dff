// The fields that hold Core's records, as the other namespaces declare them.

import { nested } from '../model/fields';
import {
  AnalyticsDataTraitV5,
  AnalyticsDataTraitV6,
  AnalyticsDataTraitV7,
  CacheableTraitV4,
  IdentifiableTraitV4,
  NavigateToPageActionV2,
  NavigateToPageActionV3,
} from './core';

/** The two that nearly every widget carries. */
export const traits = {
  cacheableTrait: nested(CacheableTraitV4),
  identifiableTrait: nested(IdentifiableTraitV4),
};

export const analyticsDataTrait = nested(
  AnalyticsDataTraitV5,
  AnalyticsDataTraitV6,
  AnalyticsDataTraitV7,
);

export const navigateAction = nested(NavigateToPageActionV2, NavigateToPageActionV3);
