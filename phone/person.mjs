import { setTimeout as sleep } from 'node:timers/promises';
import { isField, isPager } from './screen/layout.mjs';
import { createSight, middleOf } from './screen/sight.mjs';

const PASSWORD = 'practice-123';
/** The page's tab, or what it shows where a message lies over the tabs. */
export const HOME = /^(For me|Memorize)$/;

const LOOK = 400;

/** What a person does with the phone. */
export const createPerson = ({ device, emit, tree, views, expo, scheme }) => {
  const sight = createSight({ device, tree });
  const { boxes, canReach, find, findAt, see, seeReady, waitFor } = sight;

  const touch = async (point) => {
    const target = findAt(point);
    if (!target) return;
    const { node, page } = target;
    const finger = {
      identifier: 0,
      target: node.tag,
      pageX: point.x,
      pageY: point.y,
      locationX: point.x - page.x,
      locationY: point.y - page.y,
      force: 1,
    };
    const send = (event, touches) =>
      tree.fire(
        node,
        event,
        {
          ...finger,
          timestamp: performance.now(),
          touches,
          targetTouches: touches,
          changedTouches: [finger],
        },
        true,
      );
    send('topTouchStart', [finger]);
    await sleep(20);
    send('topTouchEnd', []);
    for (let box = target; box; box = box.parent) if (isField(box.node)) views.focus(box.node);
    await sleep(120);
  };
  const tapBox = ({ page }) => touch(middleOf(page));
  /** People look at what has come before they press it, and a new step takes no press until then. */
  const tap = async (wanted, limit) => {
    await seeReady(wanted, limit);
    await sleep(LOOK);
    await tapBox(await seeReady(wanted, limit));
  };

  const findFields = () => boxes().filter((box) => isField(box.node) && canReach(box));
  /** Into the last field, or the one at a place. */
  const type = async (text, place = -1) => {
    const { node } = await waitFor(() => findFields().at(place), 'a field');
    views.focus(node);
    views.type(node, text);
    await sleep(50);
  };

  /** Presses a field, and says whether one would see what is typed there. */
  const canSeeTyping = async (tag) => {
    const find = () => tree.getLayout().boxes.get(tag);
    if (!find()) return true;
    views.focus(find().node);
    await sleep(500);
    const box = find();
    const end = device.height - views.getKeyboardHeight();
    const isSeen = (one) =>
      one.page.y >= device.insets.top && one.page.y + one.page.height <= end + 1 && canReach(one);
    // This library's views move by themselves; their animation runs in the phone, not here.
    let isMoved = false;
    for (let one = box; one; one = one.parent) isMoved ||= /KeyboardController/.test(one.node.viewName);
    views.blur();
    return !box || isMoved || isSeen(box);
  };

  /** Scrolls the largest list within reach. */
  const scroll = async (distance) => {
    const areaOf = ({ page }) => page.width * page.height;
    const [list] = boxes()
      .filter((box) => /^(?!.*Horizontal).*ScrollView$/.test(box.node.viewName) && canReach(box))
      .sort((one, other) => areaOf(other) - areaOf(one));
    if (!list) return;
    const { scroll: { y } = { y: 0 } } = tree.memoryOf(list.node.tag);
    views.scrollTo(list.node, 0, y + distance, true);
    await sleep(150);
  };
  /** Looks for something further down, and taps it. */
  const scrollToAndTap = async (wanted) => {
    for (let step = 0; step < 15 && !find(wanted); step += 1) await scroll(400);
    await tap(wanted);
  };
  const turnTo = async (page) => {
    const pager = boxes().findLast((box) => isPager(box.node) && canReach(box));
    if (pager) views.turnTo(pager.node, page);
    await sleep(150);
  };

  /** Waits until nothing new comes up any more. */
  const settle = async () => {
    let before;
    for (let look = 0; look < 20; look += 1) {
      const now = sight.readTexts().join('|');
      if (now === before) return;
      before = now;
      await sleep(800);
    }
  };

  /** The system's button: it puts an open keyboard away first. */
  const goBack = async () => {
    device.isAppLeft = false;
    if (views.getKeyboardHeight()) views.blur();
    else emit('hardwareBackPress');
    await sleep(300);
  };
  const openLink = async (address) => {
    emit('url', { url: /^[\w.]+:/.test(address) ? address : `${scheme}://${address}` });
    await sleep(300);
  };
  const pressMessage = (message) =>
    expo.modules.ExpoNotificationsEmitter.emit('onDidReceiveNotificationResponse', message);
  const setAppState = (state) => emit('appStateDidChange', { app_state: state });

  /** On small phones the keyboard covers it. */
  const putKeyboardAwayAndTap = async (wanted) => {
    if (!find(wanted)) views.blur();
    await sleep(100);
    await scrollToAndTap(wanted);
  };
  /** Where no link leads elsewhere, home is seen then. */
  const signIn = async (email = 'alex@example.org', wanted = HOME) => {
    await waitFor(() => findFields().length, 'the sign-in page', 40_000);
    await type(email);
    await putKeyboardAwayAndTap(/^(Validate|Confirm)$/);
    await see(/enter your password/i);
    await sleep(600);
    await type(PASSWORD);
    await putKeyboardAwayAndTap('Login');
    await see(wanted, 40_000);
  };

  return {
    ...sight,
    canSeeTyping,
    findFields,
    goBack,
    openLink,
    pressMessage,
    scroll,
    scrollToAndTap,
    setAppState,
    settle,
    signIn,
    sleep,
    tap,
    tapBox,
    touch,
    turnTo,
    type,
  };
};

/** A pressed push message as the system hands it over. */
export const createPushMessage = ({ title = 'News', body = '', data = {} }) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: {
    date: Date.now(),
    request: {
      identifier: String(Date.now()),
      content: { title, body, dataString: JSON.stringify(data) },
      trigger: { type: 'push', remoteMessage: { data } },
    },
  },
});
