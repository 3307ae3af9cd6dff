const MAX_NAME_LENGTH = 255;

/** Makes any text a metric name: each run of characters that a name can't hold becomes "_". */
export function sanitizeMetricString(text: string): string {
  return text.replace(/[^\w.:@/-]+/g, '_').slice(0, MAX_NAME_LENGTH);
}
