import { useState } from 'react';

import type { NutritionEatingPreferences, PreferenceType } from '#nutrition/client';
import { getPreferenceUpdate, getUpdatePreferenceButtonDetails } from '#nutrition/eating-styles';
import { getString } from '#nutrition/strings';
import { RivuzePrimaryButton } from '#ui/second-generation';

import { usePreferenceChange } from './changes/usePreferenceChange';
import { getSelection } from './choices/getSelection';
import { PreferenceQuestionSheet } from './choices/PreferenceQuestionSheet';
import { PreferenceChangeConfirmationModal } from './PreferenceChangeConfirmationModal';
import { PreferencesSectionItem } from './PreferencesSectionItem';

interface PreferenceButtonProps {
  preferenceKey: Exclude<PreferenceType, 'EatingStyle'>;
  preferences: NutritionEatingPreferences;
  note?: string;
  onChanged: () => void;
  separator: boolean;
}

const isSame = (one: readonly string[], other: readonly string[]) =>
  one.length === other.length && one.every((id) => other.includes(id));

/** The row of a preference, which opens its question. */
export function PreferenceButton({ preferenceKey, preferences, ...props }: PreferenceButtonProps) {
  const stored = getSelection(preferenceKey, preferences);
  const [selection, setSelection] = useState(stored);
  const [sheet, setSheet] = useState<'question' | 'confirmation'>();
  const close = () => setSheet(undefined);
  const { begin, change, isStoring } = usePreferenceChange(preferenceKey, () => {
    close();
    props.onChanged();
  });

  function open() {
    begin();
    setSelection(stored);
    setSheet('question');
  }

  function store() {
    const update = getPreferenceUpdate(preferenceKey, selection);
    if (update) void change(update);
  }

  return (
    <>
      <PreferencesSectionItem
        {...getUpdatePreferenceButtonDetails(preferenceKey, stored)}
        note={props.note}
        onPress={open}
        separator={props.separator}
      />
      <PreferenceQuestionSheet
        preferenceKey={preferenceKey}
        visible={sheet === 'question'}
        selection={selection}
        onSelect={setSelection}
        onClose={close}
        footer={
          <RivuzePrimaryButton
            title={getString('done')}
            disabled={selection.length === 0 || isSame(selection, stored)}
            isLoading={isStoring}
            // The menu doesn't depend on the shopping day, so this is stored without a
            // confirmation.
            onPress={preferenceKey === 'ShoppingDay' ? store : () => setSheet('confirmation')}
          />
        }
      />
      <PreferenceChangeConfirmationModal
        preferenceKey={preferenceKey}
        isVisible={sheet === 'confirmation'}
        onClose={close}
        onConfirmButtonPress={store}
        onCancelButtonPress={() => setSheet('question')}
        isLoading={isStoring}
      />
    </>
  );
}
