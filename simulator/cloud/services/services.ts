import { appUpdate } from './appUpdate';
import { artifacts } from './artifacts';
import { dataDelivery } from './dataDelivery';
import { deepLinks } from './deepLinks';
import { deviceReview } from './deviceReview';
import { feedback } from './feedback';
import { gating } from './gating/gating';
import { healthData } from './healthData/healthData';
import { helpSite } from './helpSite';
import { insights } from './insights/insights';
import { logUpload } from './logUpload';
import { mediaHost } from './mediaHost/mediaHost';
import { mediaMetadata } from './mediaMetadata/mediaMetadata';
import { notificationPreferences } from './notificationPreferences';
import { partnerAuthorization } from './partnerAuthorization';
import { persons } from './persons';
import { presentation } from './presentation/presentation';
import { samplePages } from './samplePages';
import { sayra } from './sayra';
import { survey } from './survey';

/** Every service, by the name that tests and the panel know it by. One line each. */
export const services = {
  appUpdate,
  artifacts,
  dataDelivery,
  deepLinks,
  deviceReview,
  feedback,
  gating,
  healthData,
  helpSite,
  insights,
  logUpload,
  mediaHost,
  mediaMetadata,
  notificationPreferences,
  partnerAuthorization,
  persons,
  presentation,
  samplePages,
  sayra,
  survey,
};

export type ServiceName = keyof typeof services;

export const serviceNames: readonly ServiceName[] = Object.keys(services).filter(
  (name): name is ServiceName => name in services,
);
