import { listAccounts } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { SystemSheet } from './SystemSheet';

export function SignInPage() {
  const { authentication } = simulatedPhone;
  if (!authentication.isSignInPageOpen()) return null;

  return (
    <SystemSheet title="Choose an account">
      <p>These people are made up, and need no password.</p>
      <ul>
        {listAccounts().map(({ id, name, email }) => (
          <li key={id}>
            <button type="button" onClick={() => authentication.answerSignIn({ accountId: id })}>
              <span className="initial" aria-hidden>
                {name[0]}
              </span>
              <span>
                {name} <small>{email}</small>
              </span>
            </button>
          </li>
        ))}
      </ul>
      <footer>
        <button type="button" onClick={() => authentication.answerSignIn('fail')}>
          Let it fail
        </button>
        <button type="button" onClick={() => authentication.answerSignIn('cancel')}>
          Cancel
        </button>
      </footer>
    </SystemSheet>
  );
}
