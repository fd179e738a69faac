import { createProductIcon } from '../createProductIcon';
import { BUBBLE, disc, QUESTION_MARK } from '../shapes';

export const TvlTipsQuestionIcon = createProductIcon({
  body: BUBBLE,
  lines: QUESTION_MARK,
  dots: disc(128, 154, 11),
  hasOneForm: true,
});
