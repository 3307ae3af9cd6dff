import { useContext } from 'react';

import { sendAppDomainLogEvent } from '#platform/analytics';
import { storeSettings } from '#settings/stored';
import { RivuzeListItemToggle } from '#ui/lists';

import type { ToggleAction } from './ToggleAction';
import { ToggleContext, type ToggleHandlers } from './ToggleContext';
import type { ActionToggleProps } from './ToggleWidget';
import { useOptimisticSwitch } from './useOptimisticSwitch';

function runAction(action: ToggleAction, isOn: boolean, page: ToggleHandlers) {
  switch (action.type) {
    case 'StoreSettings':
      return storeSettings({ [action.key]: isOn });
    case 'StoreNocturoSettings':
      return page.storeNocturoSettings?.(action);
    case 'Analytics': {
      const { name, attributes, metrics } = action.data;
      return sendAppDomainLogEvent(name, isOn ? attributes.true : attributes.false, metrics);
    }
  }
}

export default function ActionToggle({ value, toggleActions, ...row }: ActionToggleProps) {
  const page = useContext(ToggleContext);
  const { isOn, change } = useOptimisticSwitch(value);

  async function runActions(newValue: boolean) {
    for (const action of toggleActions) await runAction(action, newValue, page);
  }

  return (
    <RivuzeListItemToggle
      {...row}
      value={isOn}
      allowForceUpdates
      beforeValueChange={(newValue) => page.beforeValueChange?.(newValue) ?? false}
      onValueChange={(newValue) => void change(newValue, runActions)}
    />
  );
}
