import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

export const shoppingListClientMetricsRecorder = createMetrics({
  serviceName: 'NutritionShoppingListClientWrapper',
  metrics: {
    addItem: DECORATED_METRICS,
    checkOffItem: DECORATED_METRICS,
    deleteAllItems: DECORATED_METRICS,
    deleteItem: DECORATED_METRICS,
    editItem: DECORATED_METRICS,
    getListId: DECORATED_METRICS,
    getList: DECORATED_METRICS,
    getListInCategorizedView: DECORATED_METRICS,
    addCatalogRecipeToList: DECORATED_METRICS,
    addMealPlanRecipeToList: DECORATED_METRICS,
    addMealPlanToList: DECORATED_METRICS,
  },
});

/** Gives the same operation, with its time and success recorded while the application is open. */
export const measured = <Args extends unknown[], Result>(
  method: string,
  operation: (...args: Args) => Promise<Result>,
) => shoppingListClientMetricsRecorder.decorateAsync(method, false)(operation);
