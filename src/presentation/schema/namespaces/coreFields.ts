// Fields with Core's records, for the declarations of other namespaces.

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

/** The two traits that nearly every widget has. */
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
