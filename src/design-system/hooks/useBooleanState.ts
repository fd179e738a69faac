import { useState } from 'react';

/** A flag and its changes. The changes keep their identity, so children that take them aren't drawn anew. */
export const useBooleanState = (initialValue = false) => {
  const [value, setValue] = useState(initialValue);
  const [changes] = useState(() => ({
    setTrue: () => setValue(true),
    setFalse: () => setValue(false),
    toggleValue: () => setValue((current) => !current),
  }));
  return { value, ...changes };
};
