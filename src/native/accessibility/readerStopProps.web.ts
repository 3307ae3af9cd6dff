/**
 * Browsers don't need props, as a role is enough, and a drawing would pass `accessible` on to the
 * page.
 */
export const readerStopProps = {};
