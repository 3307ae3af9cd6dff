import { buildSettings, MissingBuildSettingError } from '#platform/utilities';

/** The outside analytics service. Its values are settings of the build. */
export const AMPLITUDE = {
  /** Its address, up to "/httpapi". A build without one sends nothing there. */
  get API(): string | undefined {
    try {
      return buildSettings.get('shoppingListAnalyticsEndpoint');
    } catch (error) {
      if (error instanceof MissingBuildSettingError) return undefined;
      throw error;
    }
  },
  get Prod_API_Key() {
    return buildSettings.get('shoppingListAnalyticsProdKey');
  },
  get Mbp_API_Key() {
    return buildSettings.get('shoppingListAnalyticsMbpKey');
  },
  get Dev_API_Key() {
    return buildSettings.get('shoppingListAnalyticsDevKey');
  },
};
