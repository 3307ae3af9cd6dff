/*
 * Edits the text of a remote document and publishes it to the phone's remote configuration. A
 * draft stays in the editor until it is published.
 */
import { useState } from 'react';

import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Picker, Section } from '../controls';

function DocumentEditor({ name, published }: { name: string; published: string }) {
  // The published text is read only when the editor mounts; later changes to the prop don't reach
  // the draft.
  const [text, setText] = useState(published);

  return (
    <>
      <textarea
        className="lines"
        aria-label="Text of the document"
        rows={7}
        spellCheck={false}
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      <Actions>
        <Action
          label="Publish"
          disabled={text === published}
          onPress={() => simulatedPhone.remoteConfiguration.setText(name, text)}
        />
      </Actions>
    </>
  );
}

export function RemoteDocumentsSection() {
  const { documentNames, textOf } = simulatedPhone.remoteConfiguration;

  return (
    <Section title="Remote documents">
      <Picker label="Document" options={documentNames()}>
        {(name) => {
          // The text is part of the key, so a newly published text or another document mounts a
          // fresh editor, dropping the draft.
          const published = textOf(name) ?? '';
          return <DocumentEditor key={name + published} name={name} published={published} />;
        }}
      </Picker>
    </Section>
  );
}
