const PATIENCE = 5000;

/** "Silence" may be a slow line, or none. */
type Echo = 'answer' | 'failure' | 'silence';

/** Asks at an address whether anybody is there, whatever they say. */
export const call = async (address: string): Promise<Echo> => {
  const asking = new AbortController();
  const timer = setTimeout(() => asking.abort(), PATIENCE);
  try {
    await fetch(address, { method: 'HEAD', cache: 'no-store', signal: asking.signal });
    return 'answer';
  } catch {
    return asking.signal.aborted ? 'silence' : 'failure';
  } finally {
    clearTimeout(timer);
  }
};
