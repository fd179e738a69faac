import { courseInterface } from './courseInterface';

/** The name under which the page lies in a package's folder. */
export const COURSE_PAGE = 'tavolen-course.html';

/**
 * The page that plays a packaged course: it stands around the course, where courses look for their interface, and tells
 * the app what they report. It lies beside the course's own files and opens nothing else. On phones the app writes it
 * there; in browsers the service answers with it. `?part=` names the file to start with.
 *
 * It begins when the app has said where the learner was: `{ type: 'SCORM_STATE', tracking, learner, isReview }`. With
 * `{ type: 'SCORM_END' }` it closes the course, which may then say its last words.
 */
export const coursePage = `<!doctype html>
<html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<style>html,body{margin:0;height:100%;overflow:hidden}iframe{display:block;width:100%;height:100%;border:0}</style>
<body>
<script>
${courseInterface}
const tellApp = (report) => {
  const message = { type: 'SCORM_DRIVER_CALL', ...report };
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify(message));
  else window.parent.postMessage(message, '*');
};
const begin = ({ tracking, learner = {}, isReview = false }) => {
  const folder = new URL('.', location.href).href;
  const part = new URL(new URLSearchParams(location.search).get('part') || 'index.html', folder);
  if (window.API || !part.href.startsWith(folder)) return;
  const { id = '', name = '' } = learner;
  Object.assign(window, createCourseInterfaces(tracking, { id, name }, isReview, tellApp));
  const course = document.createElement('iframe');
  course.allow = 'autoplay; fullscreen';
  course.src = part.href;
  // Many courses save when the page asks whether it may close. Frames that are taken away are not asked.
  course.onload = () => {
    const inside = course.contentWindow;
    inside.addEventListener('pagehide', () => inside.dispatchEvent(new Event('beforeunload')));
  };
  addEventListener('message', ({ source, data }) => {
    const message = source === window.parent ? read(data) : undefined;
    if (message && message.type === 'SCORM_END') course.remove();
  });
  document.body.append(course);
};
const read = (data) => {
  try {
    return typeof data === 'string' ? JSON.parse(data) : data;
  } catch {
    return undefined;
  }
};
if (window.courseState) begin(window.courseState);
else addEventListener('message', ({ source, data }) => {
  const message = source === window.parent ? read(data) : undefined;
  if (message && message.type === 'SCORM_STATE') begin(message);
});
</script>
</body>
</html>
`;
