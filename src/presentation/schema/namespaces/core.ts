// Records that all other namespaces use.

import { members } from '../model/declareMembers';
import { record, trait } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { anyValue, flag, mapOf, nested, number, text } from '../model/fields';
import { Struct } from '../model/ZPXVersionedObject';

const { enumeration, struct } = familiesOf('Core');

/** The base of properties whose value comes from a data source on the phone. */
export class DataBoundProp extends Struct {}

/** The base of records that the phone sends to the service with a request. */
export class CustomMetadata extends Struct {}

export const ComponentReference = struct('ComponentReference');
export class ComponentReferenceV1 extends record(ComponentReference, 1, {
  componentName: text,
  properties: mapOf(anyValue),
}) {}

/** The names of pages that an action can open. */
export const NavigateCTATarget = enumeration('NavigateCTATarget');
export const NavigateCTATargetV2 = members(NavigateCTATarget, 2, ['MyLabsBrowsePageWrapper']);
export const NavigateCTATargetV3 = members(NavigateCTATarget, 3, [
  ...NavigateCTATargetV2.stringValues,
  'MealPlanPage',
  'MetricDetailPageNavigationWrapper',
  'BleBroadcastSettingsMainPage',
  'MyLabsExperimentDetailPage',
  'MyLabsWorkoutDetailPage',
  'MyLabsInteractiveWorkoutDetailPage',
  'MyLabsRecipeDetailPage',
  'ActivityPage',
]);

/** A view within a page that an action can open. */
export const NavigateCTATargetSubtype = enumeration('NavigateCTATargetSubtype');
export const NavigateCTATargetSubtypeV2 = members(NavigateCTATargetSubtype, 2, [
  'DiscoveryActivityWorkoutFilters',
]);
export const NavigateCTATargetSubtypeV3 = members(NavigateCTATargetSubtype, 3, [
  ...NavigateCTATargetSubtypeV2.stringValues,
  'DiscoverFitnessTab',
]);

/** A call to action: its label, and the page that it opens with the options as parameters. */
export const NavigateToPageAction = struct('NavigateToPageAction');
export class NavigateToPageActionV2 extends record(NavigateToPageAction, 2, {
  text: text,
  navigateToPage: nested(NavigateCTATargetV2, NavigateCTATargetV3),
  navigateToPageSubtype: nested(NavigateCTATargetSubtypeV2, NavigateCTATargetSubtypeV3),
  navigateOptions: mapOf(anyValue),
}) {}
export class NavigateToPageActionV3 extends record(NavigateToPageAction, 3, {
  text: text,
  navigateOptions: mapOf(anyValue),
  navigateToPage: text,
  navigateToPageSubtype: text,
}) {}

/** How long a cached widget is fresh, and for how much longer it may be used if requests fail. */
export const TtlCachingStrategy = struct('TtlCachingStrategy');
export class TtlCachingStrategyV4 extends record(TtlCachingStrategy, 4, {
  ttlMinutes: number,
  maxStaleValidityMinutes: number,
}) {}

export class CacheableTraitV4 extends trait(struct('CacheableTrait'), 4, {
  cachingStrategy: nested(TtlCachingStrategyV4),
}) {}

export class IdentifiableTraitV4 extends trait(struct('IdentifiableTrait'), 4, {
  widgetId: text,
}) {}

export const AnalyticsObjectType = enumeration('AnalyticsObjectType');
export const AnalyticsObjectTypeV5 = members(AnalyticsObjectType, 5, [
  'Modal',
  'Card',
  'Button',
  'Dropdown',
  'Accordion',
  'Option',
  'Toggle',
  'Section',
  'Chart',
  'Page',
]);

const analyticsV5 = {
  domainName: text,
  objectName: text,
  objectValue: text,
  objectType: nested(AnalyticsObjectTypeV5),
  horizontalContainerName: text,
  horizontalPosition: number,
  totalHorizontalPositions: number,
  verticalContainerName: text,
  verticalPosition: number,
  totalVerticalPositions: number,
  mediaAssetId: text,
  contentId: text,
  contentVersionId: text,
  contentType: text,
  merchandiseStatus: text,
};
const analyticsV6 = { ...analyticsV5, eventAction: text };

/** Data for a widget's impression and tap events. */
export class AnalyticsDataTraitV5 extends trait(struct('AnalyticsDataTrait'), 5, analyticsV5) {}

export class AnalyticsDataTraitV6 extends trait(struct('AnalyticsDataTrait'), 6, analyticsV6) {}

export class AnalyticsDataTraitV7 extends trait(struct('AnalyticsDataTrait'), 7, {
  ...analyticsV6,
  isTopLevelImpressionDisabled: flag,
}) {}

export const DurationUnit = enumeration('DurationUnit');
export const DurationUnitV8 = members(DurationUnit, 8, [
  'Second',
  'Minute',
  'Hour',
  'Day',
  'Week',
  'Month',
  'Year',
]);

export const Duration = struct('Duration');
export class DurationV8 extends record(Duration, 8, {
  value: number,
  unit: nested(DurationUnitV8),
  description: text,
}) {}
