/*
 * Gathers all simulated services into one record and derives the type of their names and a list of
 * them from it. A new service needs an import and an entry here; type and list follow by
 * themselves. Loading this module also runs the modules of all services, with registrations such
 * as the one that deletes plans along with a person's data. A service that imported this module in
 * turn would close a circle, and could find the record not yet initialised.
 */
import { appUpdate } from './appUpdate';
import { artifacts } from './artifacts/artifacts';
import { bedsideAlarms } from './bedside/bedsideAlarms';
import { bedsideAssociation } from './bedside/bedsideAssociation';
import { bedsideGraph } from './bedside/bedsideGraph';
import { bedsideLighting } from './bedside/bedsideLighting';
import { bedsideSettings } from './bedside/bedsideSettings';
import { bodyBackup } from './bodyScan/bodyBackup';
import { bodyScan } from './bodyScan/bodyScan';
import { scanFeedback } from './bodyScan/scanFeedback';
import { dataDelivery } from './dataDelivery';
import { deepLinks } from './deepLinks';
import { deviceReview } from './deviceReview';
import { exerciseCatalog } from './exerciseCatalog/exerciseCatalog';
import { feedback } from './feedback';
import { gating } from './gating/gating';
import { healthData } from './healthData/healthData';
import { healthSessions } from './healthSessions/healthSessions';
import { helpSite } from './helpSite';
import { insights } from './insights/insights';
import { logUpload } from './logUpload';
import { mealPlan } from './mealPlan/mealPlan';
import { mediaHost } from './mediaHost/mediaHost';
import { mediaMetadata } from './mediaMetadata/mediaMetadata';
import { movement } from './movement/movement';
import { notificationPreferences } from './notificationPreferences';
import { objectStorage } from './objectStorage/objectStorage';
import { partnerAuthorization } from './partnerAuthorization';
import { persons } from './persons';
import { presentation } from './presentation/presentation';
import { programCatalog } from './programCatalog/programCatalog';
import { programs } from './programs/programs';
import { questionnaires } from './questionnaires/questionnaires';
import { recommendations } from './recommendations/recommendations';
import { samplePages } from './samplePages';
import { sayra } from './sayra';
import { shoppingList } from './shoppingList/shoppingList';
import { survey } from './survey';
import { workoutIngestion } from './workoutIngestion';

/** Every service, by the name that tests and the panel know it by. One line each. */
export const services = {
  appUpdate,
  artifacts,
  bedsideAlarms,
  bedsideAssociation,
  bedsideGraph,
  bedsideLighting,
  bedsideSettings,
  bodyBackup,
  bodyScan,
  dataDelivery,
  deepLinks,
  deviceReview,
  exerciseCatalog,
  feedback,
  gating,
  healthData,
  healthSessions,
  helpSite,
  insights,
  logUpload,
  mealPlan,
  mediaHost,
  mediaMetadata,
  movement,
  notificationPreferences,
  objectStorage,
  partnerAuthorization,
  persons,
  presentation,
  programCatalog,
  programs,
  questionnaires,
  recommendations,
  samplePages,
  sayra,
  scanFeedback,
  shoppingList,
  survey,
  workoutIngestion,
};

/**
 * Derived from the keys, so a misspelt name fails to compile. Renaming an entry renames the
 * service for everyone who looks it up by name.
 */
export type ServiceName = keyof typeof services;

/**
 * Object.keys is typed as plain strings, and the filter's type guard narrows them to service names
 * without a cast. At run time it drops nothing, as the names come from the same record. They keep
 * the record's order.
 */
export const serviceNames: readonly ServiceName[] = Object.keys(services).filter(
  (name): name is ServiceName => name in services,
);
