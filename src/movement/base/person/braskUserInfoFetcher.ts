import { dispatch, getActionCreators } from '#core/store';
import { Persons } from '#platform/persons';
import { describeError } from '#platform/utilities';

import { Gender } from '../enums';
import { GetPersonException } from '../errors';
import { askForPerson } from '../forPerson';
import { log } from '../log';
import { getRivuzeProfileGender } from './gender';

/** Puts into the store what the assessment has to know of the person. */
export const braskUserInfoFetcher = {
  /** Empty if they have none. */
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

  /** Never rejects: what is in the store then stays. */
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
