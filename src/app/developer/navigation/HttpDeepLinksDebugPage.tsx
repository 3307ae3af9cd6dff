/*
 * Hands a typed link to the app's own deep link handler and, if that throws, shows the error's
 * description below the button.
 */
import { useState } from 'react';

import { handleDeepLinkingUrl } from '#core/navigation';
import { buildSettings, describeError } from '#platform/utilities';
import { RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';

import { DeveloperPage } from '../parts/DeveloperPage';
import { Note, Printout } from '../parts/texts';

export default function HttpDeepLinksDebugPage() {
  // The initial link is built by a function, so the setting is read on the first render only.
  const [link, setLink] = useState(
    () => `https://${buildSettings.get('deepLinksHost')}/deeplink/v1/data`,
  );
  const [refusal, setRefusal] = useState<string>();

  // Clears the old refusal first, so that a link that opens leaves no message from an earlier one.
  // The call isn't awaited, so only an error thrown during the call itself is shown.
  function open() {
    try {
      setRefusal(undefined);
      handleDeepLinkingUrl(link.trim());
    } catch (error) {
      setRefusal(describeError(error));
    }
  }

  return (
    <DeveloperPage title="HTTPS links">
      <Note>Opens a link as if it came from outside: a direct one, or one of the redirector.</Note>
      <RivuzeDeveloperTextField multiline label="Link" value={link} onChangeText={setLink} />
      <RivuzePrimaryButton title="Open link" onPress={open} />
      {refusal !== undefined && <Printout>{refusal}</Printout>}
    </DeveloperPage>
  );
}
