/** Not built yet: for a sign-out and a change of person, when nothing may be followed any longer. */
export async function forgetProcessing(): Promise<void> {}
