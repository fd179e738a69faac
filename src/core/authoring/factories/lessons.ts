/*
 * Builds new lessons, chapters and pages, and forks existing chapters. Chapters and pages get
 * their identifier here, before any save. When forking, the new _id is spread last so that it
 * replaces the one copied from the source chapter.
 */
import type { Id } from '@/core/model/records/common';
import dayjs from '@/i18n/dates';
import { createObjectId } from '@/platform/identifiers/identifiers';
import type { AuthoredChapter, AuthoredLesson, AuthoredPage, AuthoredQuizz } from '../records';

/** Without an identifier: the service gives it one when it is first saved. */
export const createEmptyLesson = ({
  visibility,
  registrationMode,
}: Pick<AuthoredLesson, 'visibility' | 'registrationMode'>): AuthoredLesson => ({
  title: `Capsule du ${dayjs().format()}`,
  metrics: {},
  visibility,
  ...(registrationMode ? { registrationMode } : {}),
});

type NewChapter = AuthoredChapter & { readonly _id: Id };

/**
 * An undefined or empty template identifier is stored as null, so the field is present in either
 * case.
 */
export const createEmptyChapter = (templateNotionId?: Id | null): NewChapter => ({
  _id: createObjectId(),
  contentPages: [],
  templateNotionId: templateNotionId || null,
  type: null,
});

export const createEmptyStandardChapter = (templateNotionId?: Id | null): NewChapter => ({
  ...createEmptyChapter(templateNotionId),
  type: 'standard',
});

/**
 * The given properties come last and therefore replace both the type and the generated _id when
 * they carry their own.
 */
export const createDefaultPageContent = ({
  type = null,
  otherProperties,
}: {
  readonly type?: AuthoredPage['type'];
  readonly otherProperties?: AuthoredPage;
} = {}): AuthoredPage => ({ type, _id: createObjectId(), ...otherProperties });

/**
 * A quiz without questions is returned as the same object, not a copy. Otherwise the questions get
 * new identifiers while their choices stay shared with the source.
 */
const forkQuizz = (quizz: AuthoredQuizz): AuthoredQuizz =>
  quizz.questions
    ? { ...quizz, questions: quizz.questions.map((question) => ({ ...question, _id: createObjectId() })) }
    : quizz;

/** The chapter and its questions under new identifiers, so that a lesson may hold it beside the first. */
export const forkNotion = (chapter: AuthoredChapter): NewChapter => ({
  ...chapter,
  ...(chapter.entryQuizz ? { entryQuizz: forkQuizz(chapter.entryQuizz) } : {}),
  ...(chapter.quizz ? { quizz: forkQuizz(chapter.quizz) } : {}),
  _id: createObjectId(),
});
