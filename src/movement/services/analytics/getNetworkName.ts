import type { NetworkStatus } from '#platform/utilities';

/** Names the network: "wifi", or "cellular.4g" if the phone knows the generation. */
export const getNetworkName = ({ type }: Pick<NetworkStatus, 'type'>): string =>
  type.generation ? `${type.name}.${type.generation}` : type.name;
