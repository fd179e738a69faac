// The phone moves views by itself: the app describes a graph of values once, and says which value runs where.

const TICK = 40;
const FRAME = 1000 / 60;
const NUMBERS = /-?[\d.]+/g;

/**
 * Names the side on which the input lies outside, to match `extrapolateLeft` and
 * `extrapolateRight`. Inside the range no such key is found, so the plain linear way applies.
 */
const isOutside = (input, range) => (input < range[0] ? 'Left' : input > range.at(-1) ? 'Right' : undefined);

/**
 * Finds the stretch of the input range that holds the value and mixes its two outputs. With inputs
 * [0, 100, 200], outputs [0, 10, 50] and input 150 the second stretch is chosen, the share is 0.5
 * and the result 30. Input 250 gives 70, or 50 where the right side is clamped.
 */
const interpolate = (node, input) => {
  const { inputRange, outputRange } = node;
  const extrapolation = node[`extrapolate${isOutside(input, inputRange)}`];
  if (extrapolation === 'identity') return input;
  const value =
    extrapolation === 'clamp' ? Math.min(Math.max(input, inputRange[0]), inputRange.at(-1)) : input;
  // No edge above the value means the last stretch. A value below the first edge gives 0, which is
  // lifted to 1 so that `end - 1` stays inside the range.
  const next = inputRange.findIndex((edge) => value < edge);
  const end = next < 0 ? inputRange.length - 1 : Math.max(1, next);
  const span = inputRange[end] - inputRange[end - 1];
  const share = span ? (value - inputRange[end - 1]) / span : 0;
  const mix = (from, to) => from + (to - from) * share;
  const [from, to] = [outputRange[end - 1], outputRange[end]];
  if (typeof from === 'number') return mix(from, to);
  // "10deg", "rgba(…)": the numbers in the text move.
  const targets = (String(to).match(NUMBERS) ?? []).values();
  // Numbers are paired by their place in the text: halfway from "0deg" to "90deg" is "45deg". One
  // without a partner stays as it is.
  return String(from).replace(NUMBERS, (number) =>
    mix(Number(number), Number(targets.next().value ?? number)),
  );
};

const mapValues = (record, change) =>
  Object.fromEntries(Object.entries(record ?? {}).map(([name, value]) => [name, change(value)]));

export const createAnimations = ({ whileAlive, emit, setProps }) => {
  const nodes = new Map();
  const sources = new Map();
  const views = new Map();
  const running = new Map();
  const watched = new Set();
  const gestures = new Map();

  const fold =
    (combine) =>
    ({ input = [] }) =>
      input.map(read).reduce(combine);
  const KINDS = {
    value: ({ value = 0, offset = 0 }) => value + offset,
    interpolation: (node, tag) => interpolate(node, read(sources.get(tag)?.[0])),
    addition: fold((one, other) => one + other),
    subtraction: fold((one, other) => one - other),
    multiplication: fold((one, other) => one * other),
    division: fold((one, other) => one / other),
    // Brings a negative remainder back into the range: -1 with modulus 5 gives 4, where `%` alone
    // gives -1.
    modulus: ({ input, modulus }) => ((read(input) % modulus) + modulus) % modulus,
    diffclamp: ({ input, min, max }) => Math.min(Math.max(read(input), min), max),
    style: ({ style }) => mapValues(style, read),
    object: ({ value }) => mapValues(value, read),
    transform: ({ transforms }) =>
      transforms.map(({ property, type, nodeTag, value }) => ({
        [property]: type === 'animated' ? read(nodeTag) : value,
      })),
    // `style` is the tag of another node, whose values are laid flat among the other props.
    props: ({ props: { style, ...others } }) => ({
      ...(style !== undefined && read(style)),
      ...mapValues(others, read),
    }),
  };
  // Works a value out anew from its sources each time, so nothing has to be marked as changed. A
  // tag without a node counts as 0.
  const read = (tag) => {
    const node = nodes.get(tag);
    if (!node) return 0;
    return KINDS[node.type]?.(node, tag) ?? node.value ?? 0;
  };

  const draw = () => {
    for (const [tag, view] of views) {
      const props = read(tag);
      const look = JSON.stringify(props);
      // A view gets its props only when they differ from the last ones sent. The watched values
      // below are told at each draw, changed or not.
      if (look !== view.look) setProps(view.tag, props);
      view.look = look;
    }
    for (const tag of watched) emit('onAnimatedValueUpdate', { tag, value: read(tag) });
  };
  const change = (tag, values) => Object.assign(nodes.get(tag) ?? {}, values);
  const setValue = (tag, value) => {
    change(tag, { value });
    draw();
  };

  const finish = (id, isWhole) => {
    const animation = running.get(id);
    if (!animation) return;
    clearInterval(animation.clock);
    // Gone from `running` before `done` is called, so an animation reports its end once, even if
    // `done` stops it again.
    running.delete(id);
    const { value = 0, offset = 0 } = nodes.get(animation.tag) ?? {};
    whileAlive(() => animation.done?.({ finished: isWhole, value, offset }))();
  };
  /** Springs and glides have no frames: they go straight to their end. */
  const run = (id, tag, { frames = [0, 1], toValue, iterations = 1 }, done) => {
    const from = nodes.get(tag)?.value ?? 0;
    const to = toValue ?? from;
    // 30 frames last 500 ms. The two frames used by default last about 33 ms, less than one tick,
    // so with one iteration the first step already ends them.
    const duration = Math.max(1, frames.length * FRAME);
    const start = performance.now();
    const step = whileAlive(() => {
      const rounds = (performance.now() - start) / duration;
      if (iterations !== -1 && rounds >= iterations) {
        setValue(tag, to);
        finish(id, true);
        return;
      }
      // The clock picks the frame, so a late tick skips frames and doesn't stretch the movement.
      // After 2.25 rounds of 40 frames it is the frame at index 10.
      setValue(tag, from + (to - from) * frames[Math.floor((rounds % 1) * frames.length)]);
    });
    running.set(id, { tag, done, clock: setInterval(step, TICK) });
  };

  const nothing = () => {};
  const module = {
    queueAndExecuteBatchedOperations: undefined,
    startOperationBatch: nothing,
    finishOperationBatch: nothing,
    restoreDefaultValues: nothing,
    addListener: nothing,
    removeListeners: nothing,
    createAnimatedNode: (tag, node) => nodes.set(tag, { ...node }),
    updateAnimatedNodeConfig: change,
    dropAnimatedNode: (tag) => nodes.delete(tag),
    connectAnimatedNodes: (source, tag) => sources.set(tag, [...(sources.get(tag) ?? []), source]),
    disconnectAnimatedNodes: (source, tag) =>
      sources.set(
        tag,
        (sources.get(tag) ?? []).filter((known) => known !== source),
      ),
    connectAnimatedNodeToView: (tag, view) => {
      views.set(tag, { tag: view });
      draw();
    },
    disconnectAnimatedNodeFromView: (tag) => views.delete(tag),
    getValue: (tag, done) => done(read(tag)),
    setAnimatedNodeValue: setValue,
    setAnimatedNodeOffset: (tag, offset) => change(tag, { offset }),
    // The sum stays the same: value 3 and offset 10 become 13 and 0 here, and 0 and 13 in
    // `extractAnimatedNodeOffset`.
    flattenAnimatedNodeOffset: (tag) => change(tag, { value: read(tag), offset: 0 }),
    extractAnimatedNodeOffset: (tag) => change(tag, { value: 0, offset: read(tag) }),
    startAnimatingNode: run,
    stopAnimation: (id) => finish(id, false),
    startListeningToAnimatedNodeValue: (tag) => watched.add(tag),
    stopListeningToAnimatedNodeValue: (tag) => watched.delete(tag),
    addAnimatedEventToView: (view, name, mapping) => gestures.set(`${view}/${name}`, mapping),
    removeAnimatedEventFromView: (view, name) => gestures.delete(`${view}/${name}`),
  };

  /** Scrolling and wiping move values too, without asking the app. */
  const follow = (view, event, payload) => {
    // An event `topScroll` is looked up as `onScroll`. Without a mapping, or with a path that
    // leads nowhere in the payload, no value moves.
    const gesture = gestures.get(`${view}/${event.replace(/^top/, 'on')}`);
    const value = gesture?.nativeEventPath.reduce((part, name) => part?.[name], payload);
    if (typeof value === 'number') setValue(gesture.animatedValueTag, value);
  };
  // Clears the clocks without calling `done`, unlike `finish`.
  const stop = () => {
    for (const { clock } of running.values()) clearInterval(clock);
  };
  return { module, follow, stop };
};
