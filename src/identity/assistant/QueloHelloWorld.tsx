/*
 * Shows a developer page that greets the name which it gets from the page's navigation parameters.
 */
import { usePageParams } from '#core/navigation';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

export default function QueloHelloWorld() {
  const { name } = usePageParams<'QueloHelloWorld'>();

  return (
    <RivuzeDeveloperPage title="Quelo">
      <RivuzeText>Hello, {name}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
