// For the steps that aren't built yet. When nothing calls these any more, delete the file.

import type { PageEntry } from '#core/manifest';
import { usePageHandle, type PageHandle } from '#core/navigation';
import { createWorkflowNavigator, type OobeWorkflowFactory } from '#onboarding/progress';

import { OOBEPageContainer } from './OOBEPageContainer';
import { OobeNextButton } from './parts/OobeNextButton';

export function createPlaceholderPage(
  title: string,
  onNext: (page: PageHandle) => Promise<unknown>,
): PageEntry {
  function PlaceholderPage() {
    const page = usePageHandle();
    const renderFooter = () => <OobeNextButton onPress={() => void onNext(page)} />;
    return <OOBEPageContainer title={title} renderFooter={renderFooter} />;
  }
  return { screen: PlaceholderPage };
}

export function createPlaceholderWorkflow(
  name: string,
  title: string,
  work?: () => Promise<unknown>,
): OobeWorkflowFactory {
  return ({ onComplete }) => ({
    name,
    getNavigator: () =>
      createWorkflowNavigator({
        Placeholder: createPlaceholderPage(title, async () => {
          await work?.();
          onComplete(name);
        }),
      }),
  });
}
