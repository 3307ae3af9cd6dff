function createCounts() {
  const counts = new Map<string, number>();
  return {
    counts,
    count: (name: string) => void counts.set(name, (counts.get(name) ?? 0) + 1),
  };
}

const actions = createCounts();
const renders = createCounts();
const errors = { errorsThrown: 0, errorsLogged: 0 };

/** What a workout has cost, for the report to developers at its end. */
export const DomainStats = {
  reducerStats: { actionCounts: actions.counts, count: actions.count },
  renderStats: { renderCounts: renders.counts, count: renders.count },
  errorStats: {
    get errorsThrown() {
      return errors.errorsThrown;
    },
    get errorsLogged() {
      return errors.errorsLogged;
    },
    countThrownError: () => void (errors.errorsThrown += 1),
    countLogError: () => void (errors.errorsLogged += 1),
  },
  clear() {
    actions.counts.clear();
    renders.counts.clear();
    errors.errorsThrown = 0;
    errors.errorsLogged = 0;
  },
};
