import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { PasswordField } from './PasswordField';

afterEach(cleanup);

test('a password is read only by who asks for it, and hides while the person is elsewhere', () => {
  function Field() {
    const [password, setPassword] = useState('');
    return <PasswordField password={password} onChange={setPassword} />;
  }
  render(<Field />);
  const field = screen.getByLabelText('Password');
  const isHidden = () => field.getAttribute('type') === 'password';

  fireEvent.change(field, { target: { value: ' with spaces ' } });
  expect(isHidden()).toBe(true);
  fireEvent.click(screen.getByRole('button', { name: 'Show the password' }));
  expect(isHidden()).toBe(false);

  act(() => simulatedPhone.appState.set('background'));
  act(() => simulatedPhone.appState.set('active'));
  expect(isHidden()).toBe(true);
  expect(field).toHaveProperty('value', ' with spaces ');
});
