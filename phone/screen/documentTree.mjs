// The app sees its views as a document: by way of this, events climb from a view to those around it.

const [DISCONNECTED, PRECEDING, FOLLOWING, CONTAINS, CONTAINED_BY] = [1, 2, 4, 8, 16];

/** Every node by its tag, with what it lies in. */
const mapParents = (roots) => {
  const places = new Map();
  const add = (node, parent) => {
    places.set(node.tag, { node, parent });
    for (const child of node.children) add(child, node);
  };
  for (const root of roots) add(root);
  return places;
};

export const createDocumentTree = () => {
  const surfaces = new Map();
  const instances = new Map();
  let places;

  const complete = (tag, children) => {
    surfaces.set(tag, { tag, children });
    places = undefined;
  };
  const getPlaces = () => {
    places ??= mapParents([...surfaces.values()]);
    return places;
  };
  /** The root of a surface was there before the app, and has its instance by itself. */
  const instanceOf = ({ tag, instance }) => instance ?? instances.get(tag) ?? null;
  const pathOf = ({ tag }) => {
    const path = [];
    for (let place = getPlaces().get(tag); place; place = getPlaces().get(place.parent?.tag))
      path.unshift(place.node);
    return path;
  };

  const comparePosition = (node, other) => {
    const [path, otherPath] = [pathOf(node), pathOf(other)];
    if (!path.length || path[0] !== otherPath[0]) return DISCONNECTED;
    const fork = path.findIndex((step, index) => step !== otherPath[index]);
    if (fork < 0) return path.length === otherPath.length ? 0 : CONTAINED_BY | FOLLOWING;
    if (!otherPath[fork]) return CONTAINS | PRECEDING;
    const siblings = path[fork - 1].children;
    return siblings.indexOf(path[fork]) < siblings.indexOf(otherPath[fork]) ? FOLLOWING : PRECEDING;
  };

  /** These are what the app calls. */
  const module = {
    linkRootNode: (tag, instance) => {
      instances.set(tag, instance);
      return { tag, children: [] };
    },
    getParentNode: ({ tag }) => {
      const { node, parent } = getPlaces().get(tag) ?? {};
      if (parent) return instanceOf(parent);
      // Above the root lies the document, which goes by the number of its surface.
      return node ? tag : null;
    },
    getChildNodes: ({ tag }) => (getPlaces().get(tag)?.node.children ?? []).map(instanceOf),
    isConnected: ({ tag }) => getPlaces().has(tag),
    compareDocumentPosition: comparePosition,
  };
  return { complete, module };
};
