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
  /** Reports that the slot has widgets, until the returned function is called. */
  reportWidgets(slotName: string): () => void;
}

const SectionContext = createContext<Section | undefined>(undefined);

interface FederatedSectionProps {
  slotId2SlotIdx: SlotId2SlotIdx;
  /** Whether there's also a line under the last widget. */
  enableLastSeparator?: boolean;
}

/** Draws the slots inside it as a single list, whichever of them have widgets. */
export function FederatedSection(props: PropsWithChildren<FederatedSectionProps>) {
  const { slotId2SlotIdx, enableLastSeparator = false } = props;
  const [filledSlots, setFilledSlots] = useState<readonly string[]>([]);

  const reportWidgets = useCallback((slotName: string) => {
    setFilledSlots((names) => [...names, slotName]);
    return () => setFilledSlots((names) => names.filter((name) => name !== slotName));
  }, []);

  const section = useMemo((): Section => {
    // Slots that the page doesn't declare, such as local ones, count as the last.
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

/**
 * Whether the slot's last widget has a line below. This also reports the slot to its section.
 * Outside any section there's no line.
 */
export function useSeparatorMode(slotName: string, hasWidgets: boolean): SeparatorMode {
  const section = useContext(SectionContext);
  const reportWidgets = section?.reportWidgets;

  useLayoutEffect(
    () => (hasWidgets ? reportWidgets?.(slotName) : undefined),
    [reportWidgets, slotName, hasWidgets],
  );

  return section?.getSeparatorMode(slotName) ?? 'hideLastSeparator';
}
