import { useCallback, useEffect, useRef, useState } from 'react';

import { mireoButtonGroupTheme } from '../theme/buttonThemes';
import { useThemeProps } from '../theme/useThemeProps';
import { MireoComponent, type MireoComponentProps } from './MireoComponent';
import { MireoSelectableButton, type MireoSelectableButtonProps } from './MireoSelectableButton';

interface MireoSelectableButtonGroupProps extends MireoComponentProps {
  buttons: readonly (Omit<MireoSelectableButtonProps, 'onPress'> & { buttonId: string })[];
  initialSelectedButtonId?: string;
  /** Whether a press on the selected button deselects it. */
  deselectable?: boolean;
  /**
   * Called when the selection changes, but not for the first one. A new function is called with the
   * present selection.
   */
  onSelectionChange?: (buttonId: string | undefined) => void;
}

export function MireoSelectableButtonGroup({
  buttons,
  initialSelectedButtonId,
  deselectable,
  onSelectionChange,
  ...box
}: MireoSelectableButtonGroupProps) {
  const themed = useThemeProps(mireoButtonGroupTheme);
  const [selectedId, setSelectedId] = useState(initialSelectedButtonId);
  const told = useRef({ selectedId, onSelectionChange });

  const select = useCallback(
    (id: string | undefined) =>
      setSelectedId((now) => (deselectable && now === id ? undefined : id)),
    [deselectable],
  );

  useEffect(() => {
    const last = told.current;
    if (last.selectedId === selectedId && last.onSelectionChange === onSelectionChange) return;
    told.current = { selectedId, onSelectionChange };
    onSelectionChange?.(selectedId);
  }, [selectedId, onSelectionChange]);

  return (
    <MireoComponent {...box} {...themed}>
      {buttons.map((button) => (
        <MireoSelectableButton
          key={button.buttonId}
          {...button}
          isSelected={button.buttonId === selectedId}
          onPress={select}
        />
      ))}
    </MireoComponent>
  );
}
