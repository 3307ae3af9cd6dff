import { Panel } from './panel/Panel';
import { PhoneFrame } from './phone/PhoneFrame';
import { useRedraw } from './useRedraw';

export function Preview() {
  useRedraw();

  return (
    <main className="preview">
      <PhoneFrame />
      <Panel />
    </main>
  );
}
