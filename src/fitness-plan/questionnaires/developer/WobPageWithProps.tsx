import { useEffect } from 'react';

import { back, usePageParams } from '#core/navigation';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

/** Shows a component that another developer page gives it. */
export default function WobPageWithProps() {
  const { PageComponent, props, children } = usePageParams<'WobPageWithProps'>();
  const isEmpty = !PageComponent;
  useEffect(() => {
    if (isEmpty) back();
  }, [isEmpty]);

  if (PageComponent) return <PageComponent {...props}>{children}</PageComponent>;
  return (
    <RivuzeDeveloperPage title="Questionnaires">
      <RivuzeText style={rivuzeFontsV2.large}>
        Don't open this page directly, open it from buttons in WobQuestUxTesting
      </RivuzeText>
    </RivuzeDeveloperPage>
  );
}
