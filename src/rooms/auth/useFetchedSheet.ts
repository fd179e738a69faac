import { type ComponentType, useState } from 'react';
import { defaultErrorToast } from '@/design-system/toasts/toasts';

/** A sheet that few people open: it is fetched when somebody does, and stands where `Sheet` is drawn. */
export const useFetchedSheet = <Props extends object>(
  load: () => Promise<{ readonly default: ComponentType<Props> }>,
) => {
  const [Sheet, setSheet] = useState<ComponentType<Props>>();
  const open = async (): Promise<void> => {
    try {
      const { default: FetchedSheet } = await load();
      setSheet(() => FetchedSheet);
    } catch {
      defaultErrorToast();
    }
  };
  return { Sheet, open, close: () => setSheet(undefined) };
};
