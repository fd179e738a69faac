/*
 * Takes each tree that the app completes, works out its layout and answers the app's questions
 * about sizes and places. A change only marks the layout as stale: the next question, or else a
 * timer, works it out once for all changes so far. The timer's `settle` then tells views their new
 * frames and clears the memory of those that are gone. What must outlive a node is kept in maps by
 * tag, since copies keep their tag.
 */
import { createDocumentTree } from './documentTree.mjs';
import { layOut } from './layout.mjs';

const PRIORITIES = { discrete: 2, continuous: 8, usual: 32, idle: 268435456 };
const NOWHERE = { x: 0, y: 0, width: 0, height: 0 };
const SIDES = ['x', 'y', 'width', 'height'];

/**
 * Without an earlier frame this is falsy, so a view's first frame is told. Differences under a
 * hundredth count as rounding.
 */
const isSame = (one, other) => one && SIDES.every((side) => Math.abs(one[side] - other[side]) < 0.01);

const LETTER_SIZES = ['fontSize', 'lineHeight', 'letterSpacing'];
/** Texts and fields grow with the size of letters that the person chose, as far as they allow. */
const enlargeLetters = (sizes, { allowFontScaling = true, maxFontSizeMultiplier }, { fontScale }) => {
  if (fontScale === 1 || !allowFontScaling) return sizes;
  // With letters at 2 and a limit of 1.5, a size of 16 becomes 24. A limit of 0 or none leaves the
  // full factor.
  const factor = Math.min(fontScale, maxFontSizeMultiplier || fontScale);
  const grown = LETTER_SIZES.filter((name) => sizes[name] != null).map((name) => [
    name,
    sizes[name] * factor,
  ]);
  return { ...sizes, ...Object.fromEntries(grown) };
};

/**
 * The native half of the renderer: keeps the tree that the app hands over, lays it out and sends events back. Each change
 * copies nodes, so what a view must remember (how far it is scrolled, what was typed) lies beside the tree.
 */
export const createShadowTree = ({ device, whileAlive, views, onEvent }) => {
  const surfaces = new Map();
  const memories = new Map();
  const animated = new Map();
  const toldFrames = new Map();
  let handleEvent = () => {};
  let priority = PRIORITIES.usual;
  let layout = { roots: [], boxes: new Map() };
  let isStale = false;
  // Apart from `isStale`, because a question may bring the layout up to date while the views still
  // wait to be told.
  let isWaiting = false;

  const memoryOf = (tag) => {
    // Hands out the same object each time, so what is written into it stays until `settle` drops
    // it.
    if (!memories.has(tag)) memories.set(tag, {});
    return memories.get(tag);
  };
  /** Animations write past the app, until it sets the same property again. */
  const propsOf = ({ tag, props }) => (animated.has(tag) ? { ...props, ...animated.get(tag) } : props);

  const fire = (node, event, payload = {}, isDiscrete = false) => {
    onEvent(node.tag, event, payload);
    // The app can ask for the priority while it handles the event. The earlier one comes back
    // afterwards, as a handler may fire an event itself.
    const before = priority;
    priority = isDiscrete ? PRIORITIES.discrete : PRIORITIES.usual;
    whileAlive(() => handleEvent(node.instance, event, { target: node.tag, ...payload }))();
    priority = before;
  };

  const document = createDocumentTree();
  const tree = { device, memoryOf, propsOf, fire, document: document.module };

  /** Worked out when somebody asks: an effect that measures right after a change must see the new sizes. */
  tree.getLayout = () => {
    if (isStale) {
      isStale = false;
      layout = layOut([...surfaces.values()].flat(), tree);
    }
    return layout;
  };
  const settle = whileAlive(() => {
    // Cleared before any event goes out, so that a change made by a handler gets a timer of its
    // own.
    isWaiting = false;
    const { boxes } = tree.getLayout();
    for (const [tag, { node, frame }] of boxes) {
      if (!node.props.onLayout || isSame(toldFrames.get(tag), frame)) continue;
      // Noted before the event, so the same frame isn't told again.
      toldFrames.set(tag, frame);
      fire(node, 'topLayout', { layout: frame });
    }
    // By now the layout is fresh, so a tag without a box is no longer laid out.
    for (const tag of memories.keys()) if (!boxes.has(tag)) memories.delete(tag);
    views.settle(boxes);
  });
  tree.change = () => {
    isStale = true;
    // Changes in the same turn share one timer.
    if (!isWaiting) setTimeout(settle, 0);
    isWaiting = true;
  };

  // A node without a box, such as the raw text in a text, measures as zero.
  const boxOf = ({ tag }) => tree.getLayout().boxes.get(tag) ?? { frame: NOWHERE, page: NOWHERE };
  const copy = (node, { props, children = node.children }) => {
    const moving = animated.get(node.tag);
    // From here on the app's own value counts again; other animated properties keep theirs.
    if (moving) for (const name of Object.keys(props ?? {})) delete moving[name];
    // Only the new props grow, since those of the node have grown already: at a scale of 2, a size
    // of 16 would go to 32 and then to 64. Whether they may grow can still come from the earlier
    // props.
    const changes = enlargeLetters(props ?? {}, { ...node.props, ...props }, device);
    return { ...node, children, props: { ...node.props, ...changes } };
  };

  tree.renderer = {
    createNode: (tag, viewName, surface, props, instance) => ({
      tag,
      viewName,
      surface,
      instance,
      props: enlargeLetters(props ?? {}, props ?? {}, device),
      children: [],
    }),
    cloneNode: (node) => ({ ...node }),
    cloneNodeWithNewChildren: (node, children = []) => copy(node, { children }),
    cloneNodeWithNewProps: (node, props) => copy(node, { props }),
    /** The children may be left out. */
    cloneNodeWithNewChildrenAndProps: (node, ...changes) => {
      // Told apart by kind: the first list is the children, the last argument that isn't a list
      // the props. Without a list the copy has no children.
      const children = changes.find(Array.isArray) ?? [];
      return copy(node, { children, props: changes.findLast((change) => !Array.isArray(change)) });
    },
    createChildSet: () => [],
    appendChildToSet: (set, child) => void set.push(child),
    appendChild: (parent, child) => {
      // Copies share their list of children, so pushing into it would also change the node that
      // this one was copied from.
      parent.children = [...parent.children, child];
      return parent;
    },
    completeRoot: (surface, children) => {
      // The new children replace all earlier ones of this surface; other surfaces keep theirs.
      surfaces.set(surface, children);
      document.complete(surface, children);
      tree.change();
    },
    registerEventHandler: (handler) => {
      handleEvent = handler;
    },
    setNativeProps: ({ tag }, props) => {
      // Added to what was written before, and laid over the node's props by `propsOf`.
      animated.set(tag, { ...animated.get(tag), ...props });
      tree.change();
    },
    dispatchCommand: views.obey,
    measure: (node, done) => {
      // The app expects the place in the parent first, then the size, then the place on the
      // screen.
      const { frame, page } = boxOf(node);
      done(...SIDES.map((side) => frame[side]), page.x, page.y);
    },
    measureInWindow: (node, done) => done(...SIDES.map((side) => boxOf(node).page[side])),
    measureLayout: (node, relative, _onFailure, done) => {
      // Places on the screen are compared, so the two needn't be parent and child: 30 against 10
      // gives 20.
      const [own, other] = [boxOf(node).page, boxOf(relative).page];
      done(own.x - other.x, own.y - other.y, own.width, own.height);
    },
    getBoundingClientRect: (node) => SIDES.map((side) => boxOf(node).page[side]),
    // Nothing is animated, but `done` is still called, in a later turn.
    configureNextLayoutAnimation: (_animation, done = () => {}) =>
      setTimeout(
        whileAlive(() => done()),
        0,
      ),
    sendAccessibilityEvent: () => {},
    setIsJSResponder: () => {},
    findNodeAtPoint: (_node, _x, _y, done) => done(null),
    findShadowNodeByTag_DEPRECATED: (tag) => tree.getLayout().boxes.get(tag)?.node ?? null,
    compareDocumentPosition: document.module.compareDocumentPosition,
    unstable_DefaultEventPriority: PRIORITIES.usual,
    unstable_DiscreteEventPriority: PRIORITIES.discrete,
    unstable_ContinuousEventPriority: PRIORITIES.continuous,
    unstable_IdleEventPriority: PRIORITIES.idle,
    unstable_getCurrentEventPriority: () => priority,
  };
  return tree;
};
