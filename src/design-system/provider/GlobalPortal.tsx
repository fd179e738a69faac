import { Fragment, type ReactNode, useId, useLayoutEffect, useSyncExternalStore } from 'react';

/** The layer's level over the app's screens. */
export const PORTAL_Z_INDEX = 1000;

type PortalContents = ReadonlyMap<string, ReactNode>;

let contents: PortalContents = new Map();
const listeners = new Set<() => void>();

const changeContents = (change: (next: Map<string, ReactNode>) => void): void => {
  const next = new Map(contents);
  change(next);
  contents = next;
  for (const listener of listeners) listener();
};

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

const getContents = (): PortalContents => contents;

/**
 * Draws its children above every screen. They are drawn by the host at the app's root, so they see the contexts of
 * the root only: hand them what they need of a screen's.
 */
export const GlobalPortal = ({ children }: { readonly children?: ReactNode }) => {
  const id = useId();
  // Before the frame is shown: a field in the layer that its owner controls must not lag behind the typing.
  useLayoutEffect(() => {
    changeContents((next) => next.set(id, children));
  }, [id, children]);
  useLayoutEffect(() => () => changeContents((next) => next.delete(id)), [id]);
  return null;
};

/** Draws what the portals hold, the latest on top. The provider places exactly one. */
export const GlobalPortalHost = () => {
  const shown = useSyncExternalStore(subscribe, getContents, getContents);
  return [...shown].map(([id, content]) => <Fragment key={id}>{content}</Fragment>);
};
