import { type ComponentType, useState } from 'react';
import { Modal } from 'react-native';

import type { PageTable } from '#core/manifest';
import { PageStack } from '#simulator/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { ToastOutlet } from '#ui/toasts';

const BENEATH = ['Gallery'];

interface OpenPageProps {
  title: string;
  page: ComponentType;
  /** Other pages that the page opens. */
  morePages?: PageTable;
}

/** A button that shows a page on the whole screen, in a real stack. Going back closes it. */
export function OpenPage({ title, page, morePages }: OpenPageProps) {
  const [isOpen, setIsOpen] = useState(false);

  return (
    <>
      <RivuzeDefaultButton title={title} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <Modal onRequestClose={() => setIsOpen(false)}>
          <PageStack
            pages={{ ...morePages, Example: { screen: page } }}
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
