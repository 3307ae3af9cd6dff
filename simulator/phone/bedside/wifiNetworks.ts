import type {
  NativeProvisioningDetails,
  NativeWifiNetwork,
  WifiConnectionErrorCode,
} from '#native';
import { HOME_WIFI } from '#simulator/people';
import { simulatedState } from '#simulator/state';

export interface WifiNetwork extends NativeWifiNetwork {
  /** The name that has to be typed for a hidden network. */
  hiddenName?: string;
  /** The network's password. An open one has none. */
  password?: string;
  /** The password as the maker keeps it for the account, right or not. */
  savedPassword?: string;
  trouble?: Extract<WifiConnectionErrorCode, 'NETWORK_NOT_FOUND' | 'NO_INTERNET'>;
}

const secured = (ssid: string, signalStrength: number, password: string): WifiNetwork => ({
  ssid,
  keyManagement: 'WPA_PSK',
  signalStrength,
  password,
});

/** Passwords are in here, so the preview must not store it. */
const networks = simulatedState<readonly WifiNetwork[]>(
  'phone.wifiNetworks',
  () => [
    secured(HOME_WIFI, -48, 'sonnenblume 7'),
    { ...secured('Garden house', -67, 'tomato plants'), savedPassword: 'tomato plants' },
    // These are two access points of one household.
    secured('Kastanie', -61, 'four chestnuts'),
    secured('Kastanie', -82, 'four chestnuts'),
    { ssid: 'Café Morgenrot', keyManagement: 'NONE', signalStrength: -77 },
    { ...secured('', -72, 'under the roof'), hiddenName: 'Attic' },
  ],
  { fleeting: true },
);

const nameOf = ({ hiddenName, ssid }: WifiNetwork) => hiddenName ?? ssid;

function change(name: string, fields: Partial<WifiNetwork>) {
  if (!networks.get().some((network) => nameOf(network) === name)) {
    throw new Error(`There is no Wi-Fi "${name}".`);
  }
  networks.update((all) =>
    all.map((network) => (nameOf(network) === name ? { ...network, ...fields } : network)),
  );
}

/** The networks that a device finds. Their signals vary a little each time. */
export function lookForNetworks(
  look: number,
): Pick<NativeProvisioningDetails, 'configuredNetworks' | 'unrecognizedNetworks'> {
  const found = networks.get().filter(({ trouble }) => trouble !== 'NETWORK_NOT_FOUND');
  const describe = (network: WifiNetwork, index: number): NativeWifiNetwork => ({
    ssid: network.ssid,
    keyManagement: network.keyManagement,
    signalStrength: network.signalStrength + ((look + index) % 3) - 1,
  });
  const isSaved = ({ savedPassword }: WifiNetwork) => savedPassword !== undefined;
  return {
    configuredNetworks: found.filter(isSaved).map(describe),
    unrecognizedNetworks: found.filter((network) => !isSaved(network)).map(describe),
  };
}

/** Why a device can't join a network, if so. Without a given password, it tries the saved one. */
export function findWifiFault(name: string, given: string): WifiConnectionErrorCode | undefined {
  const network = networks.get().find((one) => nameOf(one) === name);
  if (!network) return 'NETWORK_NOT_FOUND';
  if (network.trouble) return network.trouble;
  const password = given || network.savedPassword;
  return network.password && password !== network.password ? 'WRONG_PASSWORD' : undefined;
}

export const savePassword = (name: string, savedPassword: string) =>
  change(name, { savedPassword });

/** The Wi-Fi networks that a bedside device can see. */
export const wifiNetworks = {
  /** The networks' names. A hidden network has its true name here. */
  list: () => networks.get().map(nameOf),
  passwordOf: (name: string) => networks.get().find((one) => nameOf(one) === name)?.password,
  /** Changes the password at the router. The saved password stays as it was. */
  setPassword: (name: string, password: string) => change(name, { password }),
  troubleOf: (name: string) => networks.get().find((one) => nameOf(one) === name)?.trouble,
  /** Puts a network out of reach, or cuts it off the internet. Without a trouble, it's well again. */
  setTrouble: (name: string, trouble?: WifiNetwork['trouble']) => change(name, { trouble }),
};
