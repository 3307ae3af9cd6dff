/** The tag of every log line about a failure, here and on the shopping list. */
export const NUTRITION_ERROR_LOG_TAG = 'NutritionError';
