let settle = () => {};

/**
 * Resolves when this start has withdrawn its notices, or decided to keep them. New ones are only
 * planned after that.
 */
export const firstWithdrawal = new Promise<void>((resolve) => (settle = resolve));

export const settleFirstWithdrawal = () => settle();
