import { dispatch, getActionCreators } from '#core/store';
import { Persons } from '#platform/persons';
import { describeError } from '#platform/utilities';

import { Gender } from '../enums';
import { GetPersonException } from '../errors';
import { askForPerson } from '../forPerson';
import { log } from '../log';
import { getRivuzeProfileGender } from './gender';

/** Loads what the assessment needs to know of the person into the store. */
export const braskUserInfoFetcher = {
  /** Gives the person's name. Empty if they have none. */
  async fetchCurrentUserName(): Promise<string> {
    try {
      const name = await askForPerson(Persons.getCurrentPersonName);
      if (!name) log.warn('Current person name is null, setting empty string instead');
      dispatch(getActionCreators().setUsername(name ?? ''));
      return name ?? '';
    } catch (error) {
      const message = `Failed to fetch current person name: ${describeError(error)}`;
      log.error(message);
      throw new GetPersonException(message);
    }
  },

  /** Loads the gender. Never rejects: after a failure, the store stays as it is. */
  async fetchCurrentUserGender(): Promise<void> {
    try {
      const gender = await askForPerson(getRivuzeProfileGender);
      if (gender === undefined) {
        log.warn("Current user's gender is undefined, setting NEUTRAL instead");
      }
      dispatch(getActionCreators().setUserGender(gender ?? Gender.NEUTRAL));
    } catch (error) {
      log.error(`Failed to fetch current user's gender: ${describeError(error)}`);
    }
  },
};
