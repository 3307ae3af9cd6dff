export interface Account {
  id: string;
  name: string;
  email: string;
  /** The id by which the application knows the account. */
  directedId: string;
}

const ACCOUNTS: readonly [Account, ...Account[]] = [
  { id: 'maya', name: 'Maya Lindqvist', email: 'maya@example.com', directedId: 'account.MAYA' },
  { id: 'jonas', name: 'Jonas Okafor', email: 'jonas@example.com', directedId: 'account.JONAS' },
  { id: 'new', name: 'Noor Haddad', email: 'noor@example.com', directedId: 'account.NEW' },
];

/** The accounts that can sign in. Use the first when it doesn't matter. */
export function listAccounts(): typeof ACCOUNTS {
  return ACCOUNTS;
}

export function findAccount(id: string): Account | undefined {
  return ACCOUNTS.find((account) => account.id === id);
}
