/** In a browser, a role and a name are enough, and a drawing would pass `accessible` on to the page. */
export const readerStopProps = (name: string) => ({ 'aria-label': name });
