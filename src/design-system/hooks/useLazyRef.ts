import { type RefObject, useRef } from 'react';

/** A reference whose value is made once, when the component is first drawn. */
export const useLazyRef = <Value>(create: () => Value): RefObject<Value> => {
  'use no memo';
  const reference = useRef<Value>(undefined);
  reference.current ??= create();
  return reference as RefObject<Value>;
};
