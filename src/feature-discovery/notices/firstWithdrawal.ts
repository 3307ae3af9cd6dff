let settle = () => {};

/** Resolves once this start has withdrawn its notices, or has let them stand: then come new ones. */
export const firstWithdrawal = new Promise<void>((resolve) => (settle = resolve));

export const settleFirstWithdrawal = () => settle();
