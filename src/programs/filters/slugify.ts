/** Turns "Rest & Sleep" into "rest-sleep", for names that machines read. */
export const slugify = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[^\w ]/g, '')
    .replace(/ +/g, '-');
