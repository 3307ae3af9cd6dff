/** What home says to somebody. Whoever waits for it takes it from here. */
export const greetingOf = (name: string) => `Hi, ${name}`;
