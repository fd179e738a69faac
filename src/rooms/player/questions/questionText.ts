import { readSigns } from '@/common/content/rich-text/signs';
import type { QuizzQuestion } from '@/core/model/records/questions';

/** Titles are often written on two lines to look well somewhere else: here the words go on after a blank. */
const joinFirstLines = (text: string): string => text.replace(/(\S)[ \t]*\n(?=[^\s*#>-])/, '$1 ');

export const getQuestionTitle = ({ title = '' }: QuizzQuestion): string => joinFirstLines(title.trim());

/** The question in plain words, as the name of what belongs to it. */
export const getSpokenQuestion = (question: QuizzQuestion): string =>
  readSigns(
    getQuestionTitle(question)
      .replace(/!?\[([^\]]*)\]\([^)]*\)/g, '$1')
      .replace(/[*_`>]|(?<!&)#/g, ''),
  ).trim();
