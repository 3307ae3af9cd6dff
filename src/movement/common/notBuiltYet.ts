/** For operations that store or send something. Whoever builds one takes this away. */
export const notBuiltYet = (): Promise<never> => Promise.reject(new Error('Not built yet'));
