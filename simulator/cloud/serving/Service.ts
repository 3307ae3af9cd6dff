import type { BuildSetting } from '#native';
import type { Promised } from '#simulator/promises';

/**
 * Answers a request, or throws a `Refusal`. A `Cookie` header arrives as `x-simulated-cookie`,
 * because browsers drop the real one.
 */
export type Route = (
  request: Request,
  pathParameters: Record<string, string>,
) => Response | Promise<Response>;

type RoutePattern = `${'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'} /${string}`;

/** All that a service has to say of itself: misbehaving and keeping a record come with hosting. */
export interface Service {
  host: `${string}.simulated.test`;
  /** The build settings for reaching the service. Each name begins with the service's own. */
  settings: Partial<Record<BuildSetting, string>>;
  /**
   * Routes by method and path: "GET /persons/:personId". Those that were chosen here are marked as
   * `@invented`, and have to be agreed on with whoever writes the service.
   */
  routes: Record<RoutePattern, Route>;
  /**
   * What the answer to an accepted request is sure to have, by route. Without a line, all of it is.
   * Tests take the rest away with `unpromised`, so nobody comes to rely on what only this service
   * sends.
   */
  promises?: Partial<Record<RoutePattern, Promised>>;
}
