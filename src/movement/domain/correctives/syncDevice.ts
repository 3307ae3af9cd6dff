/** The band is to bring what it has measured meanwhile. Never rejects. */
export const syncDevice = async (): Promise<void> => {};
