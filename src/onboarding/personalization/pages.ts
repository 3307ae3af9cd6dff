import type { PageTable } from '#core/manifest';
import { createPlaceholderPage } from '#onboarding/frame';
import { oobeNavigate, saveOobeProfileField, saveOobeProfileFields } from '#onboarding/progress';
import { Persons } from '#platform/persons';

declare module '#core/navigation' {
  interface PageParams {
    ProfileSelection: undefined;
    ProfilePrimer: undefined;
    Birthday: undefined;
    Height: undefined;
    Weight: undefined;
    Sex: undefined;
  }
}

export const personalizationPages: PageTable = {
  ProfileSelection: createPlaceholderPage('Person', async (page) => {
    const [first] = await Persons.getRegisteredPersons();
    await Persons.setCurrentPersonId((first ?? (await Persons.createPerson('Guest'))).id);
    await oobeNavigate(page, 'ProfileSelection', 'Birthday');
  }),
  ProfilePrimer: createPlaceholderPage('Primer', (page) =>
    oobeNavigate(page, 'ProfilePrimer', 'Birthday'),
  ),
  Birthday: createPlaceholderPage('Birthday', async (page) => {
    await saveOobeProfileFields({ birthYear: 1990, birthMonth: 4, birthDay: 12 });
    await oobeNavigate(page, 'Birthday', 'Height');
  }),
  Height: createPlaceholderPage('Height', async (page) => {
    await saveOobeProfileField('height', 1.7);
    await oobeNavigate(page, 'Height', 'Weight');
  }),
  Weight: createPlaceholderPage('Weight', async (page) => {
    await saveOobeProfileField('weight', 70);
    await oobeNavigate(page, 'Weight', 'Sex');
  }),
  Sex: createPlaceholderPage('Sex', async (page) => {
    await saveOobeProfileField('sex', 'Female');
    await oobeNavigate(page, 'Sex', 'OTPVerify', { type: 'ClearBackStack' });
  }),
};
