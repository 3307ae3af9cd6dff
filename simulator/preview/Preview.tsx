/*
 * Shows the phone and its control panel on one page.
 */
import { Panel } from './panel/Panel';
import { PhoneFrame } from './phone/PhoneFrame';

export function Preview() {
  return (
    <main className="preview">
      <PhoneFrame />
      <Panel />
    </main>
  );
}
