import type { Measurement } from '../Measurement.mts';
import { startToFirstScreen } from '../startToFirstScreen.mts';

export const measureModulesAtStart: Measurement = async ({ browser, preview }) => {
  const countModulesIn = (scripts: string[]) =>
    scripts
      .flatMap((script) => preview.modulesByScript.get(script) ?? [])
      .filter((module) => module.startsWith('src/')).length;

  const { loaded } = await startToFirstScreen(browser, preview.url);
  const atStart = countModulesIn([...new Set(loaded)]);
  const all = countModulesIn([...preview.modulesByScript.keys()]);

  return [
    {
      name: "the application's modules run before the first screen",
      value: `${(atStart / all).toFixed(2)} (${atStart} / ${all})`,
    },
  ];
};
