interface Entry {
  readonly value: string;
  readonly end: number;
}

const entries = new Map<string, Entry>();

/** Stand in where no real ones can be had. They go with the page. */
export const memoryCookies = {
  get: (name: string): string | undefined => {
    const entry = entries.get(name);
    return entry && Date.now() < entry.end ? entry.value : undefined;
  },
  set: (name: string, value: string, lifetimeMs = Number.POSITIVE_INFINITY): void => {
    entries.set(name, { value, end: Date.now() + lifetimeMs });
  },
  delete: (name: string): void => {
    entries.delete(name);
  },
};
