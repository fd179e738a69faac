/** A list as the service wraps it. */
export interface Results<Item> {
  readonly results?: readonly Item[];
}

/** A list of what changed, with what is gone. */
export interface ChangedResults<Item, Deleted> extends Results<Item> {
  readonly deleted?: readonly Deleted[];
}
