import { useCallback, useState } from 'react';

/** Enters an item, and gives the function that takes it out again. */
export type Register<Item> = (item: Item) => () => void;

/** A list in which the layers enter themselves, however deep they lie in other components. */
export function useRegister<Item extends object>(): [readonly Item[], Register<Item>] {
  const [items, setItems] = useState<readonly Item[]>([]);

  const register = useCallback((item: Item) => {
    setItems((before) => [...before, item]);
    return () => setItems((before) => before.filter((other) => other !== item));
  }, []);

  return [items, register];
}
