/*
 * Plays one film through a chain of disturbances and checks after each that it is heard again, and
 * after some that it stands where it stood. The steps share one phone and one running film, so
 * each relies on the state the step before left behind. The device's media settings cause the
 * gaps, while the helpers wait for sound or silence.
 */
import assert from 'node:assert/strict';
import { textOf } from '../screen/sight.mjs';

const WASHING_HANDS = '5eed05000000000000000022';
const FILM = 'washing-hands.mp4';
const BEHIND = 'soft-chords.mp3';

/** A film that must be seen goes on wherever it stood: after a gap, a tunnel, a look at something else or a call. */
export default async ({ start, device }) => {
  const phone = await start();
  const { media } = device;
  const isHeard = () => media.getHeard().includes(FILM);
  const hear = (when) => phone.waitFor(isHeard, `the film ${when}`);
  const hearNothing = (when) => phone.waitFor(() => !isHeard(), `silence ${when}`);
  const getPlace = () => Math.max(...media.getPlaces());
  const hasSubtitle = () =>
    phone.boxes().some(({ node }) => /^(Wet both|Take soap|Rub palms|Rinse|Dry)/.test(textOf(node)));
  const seeSubtitle = () => phone.waitFor(hasSubtitle, 'subtitles');
  const hasWheel = () =>
    phone.boxes().some(({ node }) => /ActivityIndicator|ProgressBar/.test(node.viewName));
  // The place is read only once the film is heard again, when it may have moved on a little, hence
  // the margin of 1.5.
  const hearAgainAt = async (place, when) => {
    await hear(when);
    assert(Math.abs(getPlace() - place) < 1.5, `${when}: at ${getPlace()}, not ${place}`);
  };
  device.mediaLength = 40;
  // No copy comes to a full phone: the film depends on its line.
  device.room = 0;
  await phone.signIn();
  await phone.openLink(`logged/home/start?lessonId=${WASHING_HANDS}`);
  await phone.tap('Start');
  await phone.waitFor(() => media.getHeard().includes(BEHIND), 'the sound behind the chapter');
  device.mediaHesitation = 1500;
  await phone.tap('Play');
  await hear('after the press');
  device.mediaHesitation = 0;
  await seeSubtitle();
  // The list is joined whole, so a sound behind the chapter that still played beside the film
  // would fail here.
  assert.equal(media.getHeard().join(), FILM, 'one at a time');

  // The title's place is read once, before the film fills the screen, and serves for the touches
  // there too.
  const { x, y } = phone.find('Washing hands').page;
  /** The controls go after a moment: they are asked for as often as it takes. */
  const tapOnFilm = async (name) => {
    while (!phone.find(name)) await phone.touch({ x: x + 40, y: y + 100 });
    await phone.tapBox(phone.find(name));
  };
  await tapOnFilm('Open in fullscreen.');
  await seeSubtitle();
  await hear('on the whole screen');
  // iPhones have no back button.
  if (device.os === 'ios') await tapOnFilm('Exit fullscreen.');
  else await phone.goBack();
  await phone.see('Washing hands');
  await hear('in its place');

  device.mediaDelay = 8000;
  await hearNothing('in a gap');
  await phone.sleep(1000);
  assert(hasWheel(), 'a wheel as long as the gap lasts');
  device.mediaDelay = 0;
  await hear('after the gap');

  phone.line.cut();
  await phone.see('No Internet connection');
  // The place is taken while the line is still cut; after the restore the film could already have
  // moved on.
  let place = getPlace();
  phone.line.restore();
  await hearAgainAt(place, 'after the tunnel');

  await phone.tap('Summary');
  await hearNothing('under the summary');
  await phone.tap(/^(Previous|Back)/);
  await hear('beside the summary');
  // Inactive alone must not stop the film. Only the background state, together with media.leave,
  // has to silence it, so the two are checked one after the other.
  phone.setAppState('inactive');
  await phone.sleep(500);
  assert(isHeard(), 'a glance at the control centre');
  phone.setAppState('background');
  media.leave();
  await hearNothing('while the app is away');
  phone.setAppState('active');
  await hear('when the app is back');

  media.interrupt();
  await phone.tap('Play');
  await hear('after a call');

  place = getPlace();
  await phone.openLink('logged/profile');
  await hearNothing('under another screen');
  await phone.openLink(`logged/home/start?lessonId=${WASHING_HANDS}`);
  await phone.tap(/^(Continue|Resume)/);
  await hearAgainAt(place, 'on the way back');

  // Skips ahead until the button for a restart shows that the film has ended; only then is the way
  // on to the question tried.
  while (!phone.find('Restart video.')) await tapOnFilm('Forward 10 seconds.');
  await phone.tap('Continue');
  await phone.see('What comes third?');
};
