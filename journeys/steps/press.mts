import type { Visit } from '../support/visitPreview.mts';

export const press = ({ app }: Visit, name: string | RegExp) =>
  app.getByRole('button', { name, exact: true }).click();
