import { mapDeviceTypeWithDevice3Support, type DeviceIdentifier } from '#connectivity/devices';
import { isIOS, NativeWebViewManager, PallikCookieManager } from '#native';

/**
 * Sets cookies that tell this domain's web pages which device is meant. Without a device, they are
 * empty.
 */
export async function setCookies(domain: string, device?: DeviceIdentifier): Promise<void> {
  const { identifier = '', namespace = '' } = device ?? {};
  const deviceName = namespace && mapDeviceTypeWithDevice3Support(namespace);
  const cookieStore = isIOS() ? NativeWebViewManager : PallikCookieManager;
  return cookieStore.setAccessoryCookies(identifier, namespace, deviceName, domain);
}
