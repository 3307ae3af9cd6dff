import type { NetworkStatus } from '#platform/utilities';

/** "wifi", or "cellular.4g" where the phone tells the generation. */
export const getNetworkName = ({ type }: Pick<NetworkStatus, 'type'>): string =>
  type.generation ? `${type.name}.${type.generation}` : type.name;
