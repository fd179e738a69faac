import { type DependencyList, useEffect, useEffectEvent, useState } from 'react';

/** Follows a value once it has stayed the same for a while. */
export const useDebounce = <Value>(value: Value, delay: number): Value => {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
};

/** Runs an effect once what it depends on has stayed the same for a while. */
export const useDebouncedEffect = (effect: () => void, dependencies: DependencyList, delay: number): void => {
  const run = useEffectEvent(effect);
  useEffect(() => {
    const timer = setTimeout(() => run(), delay);
    return () => clearTimeout(timer);
  }, [...dependencies, delay]);
};
