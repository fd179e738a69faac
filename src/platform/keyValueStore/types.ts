/** Texts kept on the device by key. Values are read back parsed from JSON. */
export interface KeyValueStore {
  setItem(key: string, text: string): Promise<boolean>;
  getItem(key: string): Promise<unknown>;
  /** One entry for each key, in one read. A value that is missing or damaged comes back as nothing. */
  getMultipleItems(keys: readonly string[]): Promise<readonly (readonly [key: string, value: unknown])[]>;
}
