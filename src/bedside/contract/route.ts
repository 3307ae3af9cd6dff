type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** The method of a request and its path, in which a colon begins a parameter's name. */
export type Route = `${Method} /${string}`;

type ParameterOf<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | ParameterOf<Rest>
  : Path extends `${string}:${infer Name}`
    ? Name
    : never;

export const methodOf = (route: Route): Method =>
  (['POST', 'PUT', 'DELETE'] as const).find((method) => route.startsWith(method)) ?? 'GET';

/** Creates the path of a route. Its parameters are encoded. */
export function addressOf<Pattern extends Route>(
  route: Pattern,
  parameters: Record<ParameterOf<Pattern>, string>,
): string {
  const values = new Map<string, string>(Object.entries(parameters));
  return route
    .slice(route.indexOf('/'))
    .replaceAll(/:(\w+)/g, (_, name: string) => encodeURIComponent(values.get(name) ?? ''));
}
