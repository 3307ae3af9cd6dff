import { Authentication } from '#platform/authentication';

import { getCurrentPerson } from './current-person/getCurrentPerson';
import {
  getCurrentPersonName,
  setCurrentPersonName,
  subscribeToPersonNameChange,
} from './current-person/personName';
import { setCurrentPersonId } from './current-person/setCurrentPersonId';
import { registry } from './registry/registry';

/**
 * The persons of the account's household, and the current one, whose data the application shows.
 */
export const Persons = {
  ...registry,

  getCurrentPersonId: Authentication.getCurrentPersonId,
  setCurrentPersonId,
  getCurrentPerson,

  getCurrentPersonName,
  setCurrentPersonName,
  subscribeToPersonNameChange,
};
