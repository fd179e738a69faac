/** The app's word to a packaged course that the learner leaves. */
export const END_OF_COURSE = JSON.stringify({ type: 'SCORM_END' });
