/*
 * Draws a question mark in a speech bubble, its dot right below the end of the hook.
 */
import { createIcon } from '../createIcon';
import { BUBBLE, disc, QUESTION_MARK } from '../shapes';

export const TvlTipsQuestionIcon = createIcon({
  body: BUBBLE,
  lines: QUESTION_MARK,
  dots: disc(128, 154, 11),
  hasOneForm: true,
});
