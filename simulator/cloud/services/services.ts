import { healthData } from './healthData/healthData';
import { logUpload } from './logUpload';

/** Every service, by the name that tests and the panel know it by. One line each. */
export const services = {
  healthData,
  logUpload,
};

export type ServiceName = keyof typeof services;

export const serviceNames: readonly ServiceName[] = Object.keys(services).filter(
  (name): name is ServiceName => name in services,
);
