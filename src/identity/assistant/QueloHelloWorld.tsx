import { usePageParams } from '#core/navigation';
import { RivuzeText } from '#ui/text';

import { DebugPage } from './developer/DebugPage';

export default function QueloHelloWorld() {
  const { name } = usePageParams<'QueloHelloWorld'>();

  return (
    <DebugPage title="Quelo">
      <RivuzeText>Hello, {name}</RivuzeText>
    </DebugPage>
  );
}
