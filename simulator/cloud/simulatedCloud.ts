import { serviceNames, services, type ServiceName } from './services/services';
import { hostService, type ServiceControls } from './serving/hostService';

const hosted = serviceNames.map((name) => hostService(name, services[name]));

export const simulatedCloud = {
  serviceNames,

  /** Behaves as `fetch` does: it rejects only if no answer arrives. */
  async handle(request: Request): Promise<Response> {
    const { hostname } = new URL(request.url);
    const service = hosted.find(({ host }) => host === hostname);
    if (!service) throw new TypeError(`Network request failed: ${hostname} was not found.`);
    return service.handle(request);
  },

  /** Makes a service misbehave, and tells what it was asked. */
  service(name: ServiceName): ServiceControls {
    const service = hosted.find((candidate) => candidate.name === name);
    if (!service) throw new Error(`There is no simulated service "${name}".`);
    return service.controls;
  },
};
