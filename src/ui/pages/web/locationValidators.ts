export type LocationValidator = (address: string) => boolean;

// Matches an address's origin. It isn't done with `URL`, because the phone's own only cuts the text
// at the next slash. An address with a user name, a backslash or an escape before its path has no
// origin here, because web views read those differently.
const ORIGIN = /^(https?):\/\/([a-z\d.-]+|\[[a-f\d:]+\])(?::(\d{1,5}))?(?:[/?#]|$)/;

function parseOrigin(address: string) {
  const [, scheme, host, port] = ORIGIN.exec(address.toLowerCase()) ?? [];
  if (!scheme || !host) return undefined;
  return `${scheme}://${host}:${Number(port ?? (scheme === 'https' ? 443 : 80))}`;
}

export const isHttpsAddress: LocationValidator = (address) =>
  parseOrigin(address)?.startsWith('https:') ?? false;

/** Allows addresses with the scheme, host and port of one of these origins. */
export function createOriginSafelistValidator(origins: readonly string[]): LocationValidator {
  const allowed = new Set(origins.map(parseOrigin));

  return (address) => {
    const origin = parseOrigin(address);
    return origin !== undefined && allowed.has(origin);
  };
}
