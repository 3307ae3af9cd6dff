/** Steps of the layout grid, in points. */
export const gridIncrements = (steps: number): number => steps * 8;
