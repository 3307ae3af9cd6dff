const MAX_NAME_LENGTH = 255;

/**
 * Converts any text to a metric name: each group of characters that a name can't contain becomes
 * "_".
 */
export function sanitizeMetricString(text: string): string {
  return text.replace(/[^\w.:@/-]+/g, '_').slice(0, MAX_NAME_LENGTH);
}
