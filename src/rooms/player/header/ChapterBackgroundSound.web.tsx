import type { Chapter } from '@/core/model/records/lessons';

/** Browsers let no page make a sound by itself. */
export const ChapterBackgroundSound = (_props: { readonly chapter?: Chapter }) => null;
