import { enumOf } from '#platform/utilities';

/** The unit of a quantity's amount. */
export const Unit = enumOf([
  'BeatsPerMinute',
  'Count',
  'Counts_Minute',
  'Distance_Inches',
  'Distance_Meters',
  'Distance_MilliMeters',
  'Duration_Milliseconds',
  'Energy_Kilocalorie',
  'Lux',
  'Mass_Grams',
  'Mass_Kilograms',
  'Mass_Pounds',
  'Meter_Second',
  'Minute_Kilometer',
  'Opaque',
  'Percentage',
  'Scalar',
  'Temperature_Celsius',
  'Temperature_Fahrenheit',
]);
export type Unit = keyof typeof Unit;

/** The kind of device or application that created a record. */
export const DataSourceType = enumOf([
  'Rivuze', // This application
  'Rossel', // The band without a screen
  'Kolvar', // The band with a screen
  'Brenna', // Smart speakers
  'SayraFitnessHeadphones',
  'WelvixSleepComputeService',
  'RemmaDataInjectionService',
  'Fjordel',
  'Pesk',
  'Combined', // Several sources at once
]);
export type DataSourceType = keyof typeof DataSourceType;

/** The kind of movement that the band has detected in a period. */
export const ActivityClassificationType = enumOf([
  'Bicycling',
  'Driving',
  'Idle',
  'NoData',
  'Running',
  'Walking',
]);
export type ActivityClassificationType = keyof typeof ActivityClassificationType;

/** The intensity that the band has detected in a period. */
export const ActivityIntensityLevel = enumOf(['High', 'Low', 'Medium', 'NoData', 'None', 'Sleep']);
export type ActivityIntensityLevel = keyof typeof ActivityIntensityLevel;

/** The band's sleep events. "Intent" is the intent to sleep. */
export const SleepEventState = enumOf([
  'Asleep',
  'Awake',
  'Intent',
  'NoData',
  'StopIntent',
  'Unknown',
]);
export type SleepEventState = keyof typeof SleepEventState;

/** The order in which a query lists records or sessions. */
export const SortOrder = enumOf(['Ascending', 'Descending']);
export type SortOrder = keyof typeof SortOrder;
