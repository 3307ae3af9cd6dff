import { useCallback, useState } from 'react';

/** Adds an item. Returns a function that removes it. */
export type Register<Item> = (item: Item) => () => void;

/** A list to which layers add themselves, even from deep inside other components. */
export function useRegister<Item extends object>(): [readonly Item[], Register<Item>] {
  const [items, setItems] = useState<readonly Item[]>([]);

  const register = useCallback((item: Item) => {
    setItems((before) => [...before, item]);
    return () => setItems((before) => before.filter((other) => other !== item));
  }, []);

  return [items, register];
}
