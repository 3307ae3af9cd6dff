import { simulatedPhone } from '#simulator/phone';

import { SystemSheet } from './SystemSheet';

/** iOS's own page on which the person chooses a band. */
export function AccessoryChoicePage() {
  const { advertising, choice } = simulatedPhone.bluetooth;
  if (!choice.isOpen()) return null;

  const accessories = advertising();
  return (
    <SystemSheet title="Select an accessory">
      <p>{accessories.length > 0 ? 'These are near by.' : 'Searching…'}</p>
      <ul>
        {accessories.map((accessory) => (
          <li key={accessory.identifier}>
            <button type="button" onClick={() => choice.answer(accessory)}>
              {accessory.name}
            </button>
          </li>
        ))}
      </ul>
      <footer>
        <button type="button" onClick={() => choice.answer('cancel')}>
          Cancel
        </button>
      </footer>
    </SystemSheet>
  );
}
