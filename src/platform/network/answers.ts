const PATIENCE = 5000;

/** Whether anybody answers at an address, whatever they say. */
export const answers = async (address: string): Promise<boolean> => {
  const asking = new AbortController();
  const timer = setTimeout(() => asking.abort(), PATIENCE);
  try {
    await fetch(address, { method: 'HEAD', cache: 'no-store', signal: asking.signal });
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
};
