import { mapDeviceTypeWithDevice3Support, type DeviceIdentifier } from '#connectivity/devices';
import { isIOS, NativeWebViewManager, PallikCookieManager } from '#native';

/** Tells the web pages of this domain which device is meant. Without one, the cookies are empty. */
export async function setCookies(domain: string, device?: DeviceIdentifier): Promise<void> {
  const { identifier = '', namespace = '' } = device ?? {};
  const deviceName = namespace && mapDeviceTypeWithDevice3Support(namespace);
  const cookieStore = isIOS() ? NativeWebViewManager : PallikCookieManager;
  return cookieStore.setAccessoryCookies(identifier, namespace, deviceName, domain);
}
