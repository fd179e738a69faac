import { useState } from 'react';
import { hasLine } from '@/core/store/request/line';
import type { WebFrameProps } from '@/platform/webFrame/types';
import { WebFrame } from '@/platform/webFrame/WebFrame';
import { LoadFailure } from './messages/LoadFailure';
import { useLineReturn } from './useLineReturn';

/** A page of the web inside the app. One that the line lost is opened again when there is one. */
export const WebPage = (props: Omit<WebFrameProps, 'onFail'>) => {
  const [trouble, setTrouble] = useState<'line' | 'page'>();
  const retry = (): void => setTrouble(undefined);
  useLineReturn(trouble === 'line', retry);
  if (trouble) return <LoadFailure isOffline={trouble === 'line'} onRetry={retry} />;
  return (
    <WebFrame
      {...props}
      onFail={async () => {
        setTrouble('line');
        if (await hasLine()) setTrouble('page');
      }}
    />
  );
};
