/** Home's greeting. Tests that wait for it take it from here. */
export const greetingOf = (name: string) => `Hi, ${name}`;
