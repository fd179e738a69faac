/** The name under which the page that plays a packaged course lies beside the course's own files. */
export const COURSE_PAGE = 'tavolen-course.html';
