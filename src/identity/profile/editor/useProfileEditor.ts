import { useState } from 'react';
import { Keyboard } from 'react-native';

import type { ProfileChange, ProfileItem, UserProfile, UserProfileData } from '#platform/persons';
import { isKnownToBeOffline } from '#platform/utilities';

import { applyChanges } from '../data/applyChanges';
import { birthDateOf } from '../rules/birthDate';
import { isAboveAgeThreshold } from '../rules/isAboveAgeThreshold';
import { validateName } from '../rules/validateName';
import { defaultSelection } from './defaultSelection';

export interface UnsavedEdit {
  profileItem: ProfileItem;
  profileChanges: readonly ProfileChange[];
}

export interface ProfileEditorOptions {
  /** The item to edit. Without one the editor is closed. */
  profileItem?: ProfileItem;
  profile: UserProfile;
  personName?: string;
  updateUserProfile: UserProfileData['updateUserProfile'];
  dismissModal: () => void;
  /**
   * Called with changes that couldn't be saved without a network, just before the editor closes.
   */
  profileStateModal: (unsaved: UnsavedEdit) => void;
}

interface Draft {
  /** The item. It stays while the sheet slides out. */
  item: ProfileItem;
  isOpen: boolean;
  picked?: readonly ProfileChange[];
  status?: 'saving' | 'belowRequiredAge';
}

function isBelowRequiredAge(changes: readonly ProfileChange[]): boolean {
  const birthDate = birthDateOf(applyChanges({}, changes));
  return birthDate !== undefined && !isAboveAgeThreshold(birthDate);
}

export function useProfileEditor(options: ProfileEditorOptions) {
  const { profileItem, profile, personName = '', dismissModal } = options;
  const [draft, setDraft] = useState<Draft>({ item: 'Name', isOpen: false });
  const update = (change: Partial<Draft>) => setDraft((now) => ({ ...now, ...change }));

  // Each time that the editor opens, it starts without earlier changes.
  if (profileItem !== (draft.isOpen ? draft.item : undefined)) {
    setDraft(profileItem ? { item: profileItem, isOpen: true } : { ...draft, isOpen: false });
  }

  const { item, picked = defaultSelection(item, profile), status } = draft;
  const typedName = picked.find((change) => change.type === 'name')?.value;
  const nameCheck = typedName === undefined ? undefined : validateName(typedName);

  async function save(profileChanges = picked) {
    Keyboard.dismiss();
    if (isBelowRequiredAge(profileChanges)) {
      update({ status: 'belowRequiredAge' });
      return;
    }

    try {
      if (profileChanges.length === 0) return;
      update({ status: 'saving' });
      if (await isKnownToBeOffline()) {
        options.profileStateModal({ profileItem: item, profileChanges });
      } else {
        await options.updateUserProfile(profileChanges, item);
      }
    } finally {
      dismissModal();
    }
  }

  return {
    item,
    isOpen: draft.isOpen,
    profile: applyChanges(profile, picked),
    name: typedName ?? personName,
    invalidNameMessage: nameCheck?.type === 'ValidNameResult' ? undefined : nameCheck?.errorMessage,
    isSaving: status === 'saving',
    displayErrorMessage: draft.isOpen && status === 'belowRequiredAge',
    closeErrorMessage: () => update({ status: undefined }),
    pick: (...changes: ProfileChange[]) => update({ picked: changes }),
    save,
  };
}
