import { courseInterface } from './courseInterface';
import { courseManifest } from './courseManifest';
import { courseParts } from './courseParts';

const style = `
html,body{margin:0;height:100%;overflow:hidden}
body{display:flex;flex-direction:column}
iframe{flex:1;width:100%;border:0}
nav{display:flex;align-items:center;gap:12px;padding:8px 16px;border-top:1px solid #e3e5e8;font:16px system-ui,sans-serif;color:#5b626b}
span{flex:1;text-align:center}
button{min-width:44px;height:44px;border:0;border-radius:22px;background:none;color:inherit;font:inherit}
button:last-child{padding:0 24px;background:var(--color);color:var(--text);font-weight:600}
.read button:last-child{padding:0;background:none;color:inherit;transform:scaleX(-1)}
button:disabled{visibility:hidden}
svg{width:22px;height:22px;vertical-align:middle;fill:none;stroke:currentColor;stroke-width:2.2;stroke-linecap:round;stroke-linejoin:round}
`;

/**
 * The page that plays a packaged course: it stands around the course, where courses look for their interface, and tells
 * the app what they report. It lies beside the course's own files and opens nothing else. On phones the app writes it
 * there; in browsers the service answers with it. `?part=` names the file to start with, where the manifest names none.
 *
 * It begins when the app has said where the learner was: `{ type: 'SCORM_STATE', tracking, learner, isReview, look }`. With
 * `{ type: 'SCORM_END' }` it closes the course, which may then say its last words.
 */
export const coursePage = `<!doctype html>
<html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<style>${style}</style>
<body>
<script>
${courseInterface}
${courseManifest}
${courseParts}
const tellApp = (report) => {
  const message = { type: 'SCORM_DRIVER_CALL', ...report };
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify(message));
  else window.parent.postMessage(message, '*');
};
const folder = new URL('.', location.href).href;
/** The phone brings the manifest along: its pages can't fetch files. */
const findParts = async ({ manifest }) => {
  const wanted = new URLSearchParams(location.search).get('part');
  const getFile = (address) => new URL(address, folder).pathname;
  const text = manifest ?? (await fetch('imsmanifest.xml').then((answer) => (answer.ok ? answer.text() : '')).catch(() => ''));
  const parts = readManifest(text);
  const isKnown = parts.some(({ address }) => !wanted || getFile(address) === getFile(wanted));
  return isKnown ? parts : [{ address: wanted || 'index.html' }];
};
let close;
const begin = async (message) => {
  if (close) return;
  let isOver = false;
  close = () => {
    isOver = true;
  };
  const { tracking, learner = {}, isReview = false, look = { back: 'Back', next: 'Next' } } = message;
  const { id = '', name = '' } = learner;
  const parts = await findParts(message);
  if (isOver) return;
  const canGo = (index) => (request, target) => {
    if (!parts[index].id) return 'unknown';
    if (request === 'continue') return index < parts.length - 1;
    return request === 'previous' ? index > 0 : parts.some((part) => part.id === target);
  };
  const show = (part, known, tell) => {
    const address = new URL(part.address, folder).href;
    if (!address.startsWith(folder)) return () => {};
    const about = { ...part, canGo: canGo(parts.indexOf(part)) };
    Object.assign(window, createCourseInterfaces({ known, learner: { id, name }, isReview, part: about, tell }));
    const course = document.createElement('iframe');
    course.allow = 'autoplay; fullscreen';
    course.title = part.title || '';
    course.src = address;
    // Many courses save when the page asks whether it may close. Frames that are taken away are not asked.
    course.onload = () => {
      const inside = course.contentWindow;
      inside.addEventListener('pagehide', () => inside.dispatchEvent(new Event('beforeunload')));
    };
    document.body.prepend(course);
    return () => course.remove();
  };
  close = parts.length > 1 || parts[0].isAsset
    ? playParts({ parts, tracking, look, show, tellApp })
    : show(parts[0], recall(tracking), tellApp);
};
const read = (data) => {
  try {
    return typeof data === 'string' ? JSON.parse(data) : data;
  } catch {
    return undefined;
  }
};
addEventListener('message', ({ source, data }) => {
  const message = source === window.parent ? read(data) : undefined;
  if (message && message.type === 'SCORM_STATE') begin(message);
  if (message && message.type === 'SCORM_END' && close) close();
});
if (window.courseState) begin(window.courseState);
</script>
</body>
</html>
`;
