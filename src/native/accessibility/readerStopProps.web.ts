/** A role does this in a browser, and a drawing would hand `accessible` on to the page. */
export const readerStopProps = {};
