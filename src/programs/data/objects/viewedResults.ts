/** Whether the results of this time were opened before. */
export const didViewResult = (_experimentInstanceId: string): Promise<boolean> =>
  Promise.resolve(false);

export async function updateResultsViewed(_experimentInstanceId: string): Promise<void> {}
