/** The opacity of a figure that is old or missing. */
export const NOT_CURRENT_OPACITY = 0.34;
