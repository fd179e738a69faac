import { useState } from 'react';

/** What somebody who signs has done so far. It lasts as long as the screen. */
export const useSignature = () => {
  const [signature, setSignature] = useState<string>();
  const [isConfirmed, setIsConfirmed] = useState(false);
  return {
    signature,
    canSend: Boolean(signature) && isConfirmed,
    form: {
      signature,
      isConfirmed,
      onSignatureChange: setSignature,
      onConfirmedChange: () => setIsConfirmed((current) => !current),
    },
  };
};

export type SignatureState = ReturnType<typeof useSignature>['form'];
