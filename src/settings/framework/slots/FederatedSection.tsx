import {
  createContext,
  useCallback,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
  type PropsWithChildren,
} from 'react';

export type SeparatorMode = 'enableLastSeparator' | 'hideLastSeparator';

/** The position of each slot on its page. */
export type SlotId2SlotIdx = ReadonlyMap<string, number>;

interface Section {
  getSeparatorMode(slotName: string): SeparatorMode;
  /** The slot counts as one with widgets until the returned function is called. */
  reportWidgets(slotName: string): () => void;
}

const SectionContext = createContext<Section | undefined>(undefined);

interface FederatedSectionProps {
  slotId2SlotIdx: SlotId2SlotIdx;
  /** Draws a line under the very last widget too. */
  enableLastSeparator?: boolean;
}

/** Makes one list of the slots inside it, whichever of them have widgets. */
export function FederatedSection(props: PropsWithChildren<FederatedSectionProps>) {
  const { slotId2SlotIdx, enableLastSeparator = false } = props;
  const [filledSlots, setFilledSlots] = useState<readonly string[]>([]);

  const reportWidgets = useCallback((slotName: string) => {
    setFilledSlots((names) => [...names, slotName]);
    return () => setFilledSlots((names) => names.filter((name) => name !== slotName));
  }, []);

  const section = useMemo((): Section => {
    // A slot that the page doesn't declare, such as a local one, is taken to stand last.
    const indexOf = (slotName: string) => slotId2SlotIdx.get(slotName) ?? Infinity;

    return {
      reportWidgets,
      getSeparatorMode(slotName) {
        const isFollowed = filledSlots.some((other) => indexOf(other) > indexOf(slotName));
        return isFollowed || enableLastSeparator ? 'enableLastSeparator' : 'hideLastSeparator';
      },
    };
  }, [slotId2SlotIdx, enableLastSeparator, filledSlots, reportWidgets]);

  return <SectionContext value={section}>{props.children}</SectionContext>;
}

/** Reports the slot to its section. One outside any section ends without a line. */
export function useSeparatorMode(slotName: string, hasWidgets: boolean): SeparatorMode {
  const section = useContext(SectionContext);
  const reportWidgets = section?.reportWidgets;

  useLayoutEffect(
    () => (hasWidgets ? reportWidgets?.(slotName) : undefined),
    [reportWidgets, slotName, hasWidgets],
  );

  return section?.getSeparatorMode(slotName) ?? 'hideLastSeparator';
}
