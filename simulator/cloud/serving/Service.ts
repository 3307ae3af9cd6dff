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
  /** What a build needs to reach it. Every name begins with the service's own. */
  settings: Partial<Record<BuildSetting, string>>;
  /**
   * By method and path: "GET /persons/:personId". Those that were chosen here are marked as `@invented`, and
   * have to be agreed on with whoever writes the service.
   */
  routes: Record<RoutePattern, Route>;
  /**
   * By route: what an accepted request's answer is sure to have. Without a line, all of it is. Tests
   * take the rest away with `unpromised`, so nobody comes to lean on what only this service sends.
   */
  promises?: Partial<Record<RoutePattern, Promised>>;
}
