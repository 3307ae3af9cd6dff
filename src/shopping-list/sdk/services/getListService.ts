import type { ListService } from '#shopping-list/contract';

import { sdkModuleInjectionManager } from '../configuration/sdkModuleInjectionManager';
import { MelvoRESTService } from './MelvoRESTService';

/** The client of the list service, as the SDK is configured. */
export async function getListService(): Promise<ListService> {
  const { getBaseUrl, authTokenGetter, httpHeadersDelegationHandler } =
    sdkModuleInjectionManager.getSDKConfig();
  return MelvoRESTService.getInstance(
    await getBaseUrl(),
    authTokenGetter,
    httpHeadersDelegationHandler,
  );
}
