import { type ComponentType, useState } from 'react';
import { Modal } from 'react-native';

import { PageStack } from '#simulator/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { ToastOutlet } from '#ui/toasts';

const BENEATH = ['Gallery'];

/** A button that shows a page on the whole screen, in a real stack. Going back closes it. */
export function OpenPage({ title, page }: { title: string; page: ComponentType }) {
  const [isOpen, setIsOpen] = useState(false);

  return (
    <>
      <RivuzeDefaultButton title={title} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <Modal onRequestClose={() => setIsOpen(false)}>
          <PageStack
            pages={{ Example: { screen: page } }}
            firstPage="Example"
            beneath={BENEATH}
            onChange={({ routes }) => setIsOpen(routes.length > BENEATH.length)}
          />
          <ToastOutlet />
        </Modal>
      )}
    </>
  );
}
