/** In a browser, a key goes on to the card as a touch does. */
export const clickProps = () => ({});
