/** Creates an id for something that a service stores. */
export const newId = () => Math.random().toString(36).slice(2, 12);
