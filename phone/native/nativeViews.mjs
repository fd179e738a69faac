// What the phone's own views do without the app's doing: scroll, turn pages, hold text, load, appear.

import { createWebPages } from './webPages.mjs';

/** It is lower on a phone held sideways. */
const keyboardHeightOn = ({ width, height }) => (width > height ? 200 : 300);

/**
 * Where the content is smaller than its window, `most` is negative and counts as 0: `within(40,
 * -200)` gives 0, `within(700, 400)` gives 400.
 */
const within = (value, most) => Math.min(Math.max(0, value), Math.max(0, most));
const addressOf = ({ source, src }) => [source ?? src].flat()[0]?.uri ?? '';
const LOADED = { width: 100, height: 100 };
const NO_LINE = {
  loading: false,
  domain: 'WebView',
  code: -2,
  description: 'net::ERR_INTERNET_DISCONNECTED',
};

/**
 * Plays the system's side of each view. `obey` carries out what the app orders, `settle` reacts to
 * a changed tree, and the rest is what a person does. Scroll offset, page and text are kept in the
 * tree's memory by tag, while the focused field is kept here. The tree is fetched at each use, so
 * it needn't exist yet when this is called.
 */
export const createNativeViews = ({ device, diary, emit, getTree }) => {
  const fire = (...event) => getTree().fire(...event);
  const memoryOf = ({ tag }) => getTree().memoryOf(tag);

  const pages = createWebPages({ fire, diary });

  // Scrolling

  const describeScroll = (node) => {
    // The first child that isn't a refresh control counts as the content. A node without a layout
    // box gets sizes of 0.
    const box = getTree().getLayout().boxes.get(node.tag);
    const content = box?.children.find((child) => !/Refresh/.test(child.node.viewName))?.frame;
    const sizeOf = ({ width = 0, height = 0 } = {}) => ({ width, height });
    return {
      contentOffset: memoryOf(node).scroll ?? { x: 0, y: 0 },
      contentSize: sizeOf(content),
      layoutMeasurement: sizeOf(box?.frame),
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      velocity: { x: 0, y: 0 },
      zoomScale: 1,
      responderIgnoreScroll: true,
    };
  };
  // Each event describes the view afresh, so the begin of a drag tells the old offset and the
  // later events the new one. The offset must therefore be stored before `topScroll`. With content
  // 1000 high in a window of 600, a wish for 700 ends at 400.
  const scrollTo = (node, x, y, isByHand = false) => {
    const { contentSize, layoutMeasurement } = describeScroll(node);
    const tell = (name) => fire(node, name, describeScroll(node));
    if (isByHand) tell('topScrollBeginDrag');
    memoryOf(node).scroll = {
      x: within(x, contentSize.width - layoutMeasurement.width),
      y: within(y, contentSize.height - layoutMeasurement.height),
    };
    getTree().change();
    tell('topScroll');
    if (isByHand) tell('topScrollEndDrag');
    tell('topMomentumScrollEnd');
  };
  // Asks for the whole content size and relies on `scrollTo` to hold it back to the last reachable
  // offset.
  const scrollToEnd = (node) => {
    const { contentSize } = describeScroll(node);
    const isWide = /Horizontal/.test(node.viewName);
    scrollTo(node, isWide ? contentSize.width : 0, isWide ? 0 : contentSize.height);
  };

  // A position without a child is ignored. The page is stored and the tree changed before the
  // events, so listeners find the new page in place.
  const turnTo = (node, position) => {
    if (!node.children[position]) return;
    memoryOf(node).page = position;
    getTree().change();
    fire(node, 'topPageScrollStateChanged', { pageScrollState: 'settling' });
    fire(node, 'topPageScroll', { position, offset: 0 });
    fire(node, 'topPageSelected', { position });
    fire(node, 'topPageScrollStateChanged', { pageScrollState: 'idle' });
  };

  // Fields and the keyboard

  let focused;
  /** Only iPhones say beforehand that it will come or go. */
  const KEYBOARD_WORDS = device.os === 'ios' ? ['keyboardWill', 'keyboardDid'] : ['keyboardDid'];
  // A height of 0 means that the keyboard goes. On a screen 800 high, a keyboard of 300 starts at
  // `screenY` 500, and a hidden one at 800.
  const tellKeyboard = (height) => {
    const end = { screenX: 0, screenY: device.height - height, width: device.width, height };
    for (const word of KEYBOARD_WORDS)
      emit(`${word}${height ? 'Show' : 'Hide'}`, { duration: 0, easing: 'keyboard', endCoordinates: end });
  };
  const blur = () => {
    if (!focused) return;
    const left = focused;
    // Cleared before the events, so a listener that blurs again finds nothing to do and the
    // keyboard's height already reads 0.
    focused = undefined;
    fire(left, 'topEndEditing', { text: memoryOf(left).text ?? '' });
    fire(left, 'topBlur');
    tellKeyboard(0);
  };
  const focus = (node) => {
    if (focused?.tag === node.tag) return;
    // The old field must end its editing before the new one is told of its focus. Between two
    // fields the keyboard thus hides and shows again.
    blur();
    focused = node;
    fire(node, 'topFocus');
    tellKeyboard(keyboardHeightOn(device));
  };
  // Replaces the whole text, and doesn't add to it. The count grows with each call and goes along
  // with the change; the caret lands at the end, so "abc" selects 3 to 3.
  const type = (node, text) => {
    const memory = memoryOf(node);
    memory.text = text;
    memory.changes = (memory.changes ?? 0) + 1;
    fire(node, 'topChange', { text, eventCount: memory.changes }, true);
    const end = text.length;
    fire(node, 'topSelectionChange', { selection: { start: end, end } }, true);
  };
  // Text set by the app fires no `topChange`, unlike typing. Anything but a string leaves the
  // content as it was.
  const setText = (node, text) => {
    if (typeof text === 'string') memoryOf(node).text = text;
    getTree().change();
  };

  // What the app tells a view to do

  const ORDERS = {
    focus,
    blur,
    setTextAndSelection: (node, _changes, text) => setText(node, text),
    scrollTo,
    scrollToEnd,
    setPage: turnTo,
    setPageWithoutAnimation: turnTo,
    injectJavaScript: pages.run,
  };
  // An order that isn't listed is noted in the diary and otherwise ignored.
  const obey = (node, order, values = []) => {
    if (ORDERS[order]) ORDERS[order](node, ...values);
    else diary.noteLacking(`${node.viewName}.${order}()`);
  };

  // What a view tells when it comes

  const greetField = (node) => node.props.autoFocus && focus(node);
  // Keyed by view name. `settle` calls these when a tag appears that the last round didn't have.
  const GREETINGS = {
    RNCSafeAreaProvider: (node) => {
      const { insets, width, height } = device;
      fire(node, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width, height } });
    },
    RNSScreen: (node) => {
      fire(node, 'topWillAppear');
      fire(node, 'topAppear');
    },
    AndroidTextInput: greetField,
    RCTSinglelineTextInputView: greetField,
    RCTMultilineTextInputView: greetField,
    // Nothing is fetched: the image reports itself loaded at once, with a fixed size.
    RCTImageView: (node) => {
      fire(node, 'topLoad', { source: { uri: addressOf(node.props), ...LOADED } });
      fire(node, 'topLoadEnd');
    },
    ViewManagerAdapter_ExpoImage: (node) =>
      fire(node, 'topLoad', { cacheType: 'none', source: { url: addressOf(node.props), ...LOADED } }),
    ViewManagerAdapter_ExpoCamera: (node) => fire(node, 'topCameraReady'),
    RNCWebView: (node) => {
      const url = node.props.newSource?.uri ?? node.props.source?.uri ?? 'about:blank';
      pages.show(node, url);
      const page = { url, title: url, canGoBack: false, canGoForward: false, lockIdentifier: 0 };
      fire(node, 'topLoadingStart', { ...page, loading: true, navigationType: 'other' });
      // Only web addresses fail offline; a page from a file still finishes.
      if (device.isOffline && url.startsWith('http')) fire(node, 'topLoadingError', { ...page, ...NO_LINE });
      else fire(node, 'topLoadingFinish', { ...page, loading: false });
    },
    RNPDFPdfView: (node) => fire(node, 'topChange', { message: 'loadComplete|3|595|842|[]' }),
  };

  let shown = new Map();
  const countScreens = (nodes) =>
    [...nodes.values()].filter(({ viewName }) => viewName === 'RNSScreen').length;

  /** A stack takes the screens below its uppermost one off the phone's window, and the keyboard goes with them. */
  const isCovered = (box) =>
    Boolean(box.parent) &&
    ((box.node.viewName === 'RNSScreen' && box.parent.children.at(-1) !== box) || isCovered(box.parent));

  /** After each change of the tree: greets what is new, and says that a stack has come to rest. */
  const settle = (boxes) => {
    // `shown` is replaced before anyone is greeted, so a further `settle` set off by a greeting
    // takes these views for known and doesn't greet them twice.
    const before = shown;
    shown = new Map([...boxes].map(([tag, { node }]) => [tag, node]));
    for (const [tag, node] of shown) if (!before.has(tag)) GREETINGS[node.viewName]?.(node);
    for (const [tag, { viewName }] of before)
      if (viewName === 'RNCWebView' && !shown.has(tag)) pages.close(tag);
    if (countScreens(before) !== countScreens(shown))
      for (const node of shown.values())
        if (node.viewName === 'RNSScreenStack') fire(node, 'topFinishTransitioning');
    if (!focused) return;
    // A field that has left the tree gets no blur events; only the keyboard is told to go. One
    // that is merely covered is blurred properly.
    if (!shown.has(focused.tag)) {
      focused = undefined;
      tellKeyboard(0);
    } else if (isCovered(boxes.get(focused.tag))) blur();
  };

  const getKeyboardHeight = () => (focused ? keyboardHeightOn(device) : 0);
  const { getPage } = pages;
  return { obey, settle, focus, blur, type, scrollTo, turnTo, getKeyboardHeight, getPage };
};
