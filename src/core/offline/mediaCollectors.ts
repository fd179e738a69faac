/*
 * Walks through lessons, tracks, configurations, profiles and avatars and lists the media
 * addresses it finds. Small helpers turn one kind of content into pairs of address and extension;
 * the exported collectors join these and let owned add the id of the record that needs them.
 * Nothing is downloaded here, and the records passed in stay unchanged. An address that occurs
 * twice is listed twice.
 */
import type { Id, Images } from '@/core/model/records/common';
import type { Chapter, ContentPage, Lesson } from '@/core/model/records/lessons';
import type { Avatar } from '@/core/model/records/organisation';
import type { Quizz } from '@/core/model/records/questions';
import type { Track } from '@/core/model/records/tracks';
import type { QueuedFile } from '@/core/store/state/offline';

// Finds the media files of records, so that they can be on the device before they are needed.

type Media = Pick<QueuedFile, 'fileUrl' | 'fileExtension'>;
type Image = Images[number] & { readonly mimetype?: string };

const EXTENSIONS: Readonly<Record<string, string | undefined>> = {
  'image/png': 'png',
  'image/jpeg': 'jpg',
  'image/gif': 'gif',
  'image/webp': 'webp',
  'image/svg+xml': 'svg',
};

/**
 * A type that is missing or not in the table counts as jpg.
 */
const extensionOf = ({ mimetype = '' }: Image): string => EXTENSIONS[mimetype] ?? 'jpg';

/**
 * Sizes are chosen by type, not by what is best: a picture with both a 'site' and a 'mobile' size
 * gives two files. With extraType a caller adds one more size, as the configurations do with
 * 'original' for logos.
 */
const imagesOf = (images: Images | undefined, extraType?: string): readonly Media[] =>
  (images ?? [])
    .filter(({ type, url }) => {
      // Without the test for undefined, a picture that has no type would match a call that names
      // no extra type.
      const isWanted =
        type === 'site' || type === 'mobile' || (extraType !== undefined && type === extraType);
      // The address is tested before startsWith is called on it, so an entry without one is
      // dropped instead of throwing.
      return isWanted && Boolean(url) && !url.startsWith('data:image/png');
    })
    .map((image) => ({ fileUrl: image.url, fileExtension: extensionOf(image) }));

/** Pictures and sounds written into a text: `[](address)` and `[audio](address)`. */
const mediaOfMarkdown = (text = ''): readonly Media[] =>
  [...text.matchAll(/\[(audio)?\]\(([^)]+)\)/g)].map(([, label, fileUrl = '']) => ({
    fileUrl,
    fileExtension: label ? 'mp3' : 'jpg',
  }));

type Medium = {
  readonly type?: string;
  readonly value: string;
  readonly videoMetaData?: { readonly subType?: string };
};

/**
 * Only a 'generic' medium with an address gives a file. Anything else gives an empty list, which
 * callers can spread without a check.
 */
const fileOf = (medium: Medium | undefined, fileExtension: string): readonly Media[] =>
  medium?.type === 'generic' && medium.value ? [{ fileUrl: medium.value, fileExtension }] : [];

const videosOf = (videos: readonly Medium[]): readonly Media[] => {
  // The first entry decides for the whole video: if it is a link, its description is not collected
  // either, since it would have nothing to go with.
  const main = fileOf(videos[0], 'mp4');
  if (!main.length) return [];
  const described = videos.find(({ videoMetaData }) => videoMetaData?.subType === 'audio-description');
  return [...main, ...fileOf(described, 'mp4')];
};

/**
 * Pictures and text are read whatever the type of the page, but video and audio only if the type
 * says so. Chapters pass through here too, as they can carry the same fields as a page.
 */
const mediaOfPage = (page: Partial<ContentPage>): readonly Media[] => [
  ...imagesOf(page.icons),
  ...mediaOfMarkdown(page.content),
  ...(page.type === 'video' ? videosOf((page.video ?? []) as readonly Medium[]) : []),
  ...(page.type === 'podcast' ? fileOf(page.audio?.[0] as Medium | undefined, 'mp3') : []),
  ...(page.flashCards ?? []).flatMap(({ frontContent, backContent }) => [
    ...imagesOf(frontContent?.images),
    ...imagesOf(backContent?.images),
  ]),
  ...(page.slideshow ?? []).flatMap(({ icons }) => imagesOf(icons)),
];

const mediaOfQuizz = (quizz: Quizz | undefined): readonly Media[] =>
  (quizz?.questions ?? []).flatMap(({ icons, choices = [], swipeCards }) => [
    ...imagesOf(icons),
    ...choices.flatMap((choice) => imagesOf(choice.icons)),
    ...(swipeCards?.cards ?? []).flatMap((card) => imagesOf(card.icons)),
  ]);

const mediaOfChapter = (chapter: Chapter): readonly Media[] => [
  ...imagesOf(chapter.iconsPreview),
  ...mediaOfPage(chapter),
  ...(chapter.contentPages ?? []).flatMap(mediaOfPage),
];

const mediaOfLesson = ({
  icons,
  images,
  chapters = [],
}: Lesson & { readonly icons?: Images }): readonly Media[] => [
  ...imagesOf(icons),
  ...imagesOf(images),
  ...chapters.flatMap((chapter) => [
    ...mediaOfChapter(chapter),
    ...mediaOfQuizz(chapter.entryQuizz),
    ...mediaOfQuizz(chapter.quizz),
  ]),
];

/**
 * With no priority given the key is left out altogether, while an explicit false is kept.
 */
const owned = (media: readonly Media[], id: Id, priority?: boolean): readonly QueuedFile[] =>
  media.map((file) => ({ ...file, ids: [id], ...(priority !== undefined && { priority }) }));

const LONG_AGO = '1970-01-01T01:00:00+00:00';

/**
 * Dates are compared as text, which follows time only as long as they are written in the same
 * form. A lesson without one gets LONG_AGO: '1970…' is less than '2026-01-01', so it comes first.
 */
const compareUpdates = (
  { lastUpdate: first = LONG_AGO }: Lesson,
  { lastUpdate: second = LONG_AGO }: Lesson,
): number => {
  if (first === second) return 0;
  return first < second ? -1 : 1;
};

/**
 * Sorts a copy, because sort works in place and the list belongs to the caller. The lessons
 * changed longest ago come first, and those with equal dates keep their order.
 */
export const getFilesToDownloadInLessons = (lessons: readonly Lesson[] = []): readonly QueuedFile[] =>
  [...lessons].sort(compareUpdates).flatMap((lesson) => owned(mediaOfLesson(lesson), lesson._id));

export const getFilesToDownloadInSingleLesson = (
  lesson: Lesson | undefined,
  { priority }: { readonly priority?: boolean } = {},
): readonly QueuedFile[] => (lesson ? owned(mediaOfLesson(lesson), lesson._id, priority) : []);

/** Other courses run where they lie. */
export const isPackage = (address: string): boolean => /\.zip\b/i.test(address);

/** The addresses of its packaged courses, as they are opened. */
export const getPackagesInLesson = ({ chapters = [] }: Lesson): readonly string[] =>
  chapters
    .flatMap((chapter) => [chapter as Partial<ContentPage>, ...(chapter.contentPages ?? [])])
    .flatMap(({ scormContent }) => scormContent?.file?.url ?? scormContent?.url ?? [])
    .filter(isPackage);

/**
 * Leaves out the quizzes of the chapters, which mediaOfLesson does collect.
 */
export const getFilesToDownloadInLessonChapters = (
  lessonId: Id,
  chapters: readonly Chapter[] = [],
): readonly QueuedFile[] => owned(chapters.flatMap(mediaOfChapter), lessonId);

export const getFilesToDownloadInTracks = (tracks: readonly Track[] = []): readonly QueuedFile[] =>
  tracks.flatMap(({ _id, icons }) => owned(imagesOf(icons), _id, true));

interface ConfigWithMedia {
  readonly _id: Id;
  readonly design?: { readonly companyLogo?: Images; readonly backgroundImageUrl?: string };
}

export const getFilesToDownloadInConfigs = (
  configs: readonly ConfigWithMedia[] = [],
): readonly QueuedFile[] =>
  configs.flatMap(({ _id, design }) => {
    const background = design?.backgroundImageUrl;
    const media = [
      ...imagesOf(design?.companyLogo, 'original'),
      ...(background ? [{ fileUrl: background, fileExtension: 'jpg' }] : []),
    ];
    return owned(media, _id, true);
  });

interface UserWithPicture {
  readonly _id?: Id;
  readonly userImg?: Images;
  readonly img?: Images;
}

export const getFilesToDownloadInUserProfile = (user: UserWithPicture | undefined): readonly QueuedFile[] => {
  // The 'mobile' size of userImg goes first. If there is none, or it has no address, the one of
  // img is taken, and without either the result is empty.
  const picture = [user?.userImg, user?.img]
    .map((images) => images?.find(({ type }) => type === 'mobile')?.url)
    .find(Boolean);
  return picture ? owned([{ fileUrl: picture, fileExtension: 'jpg' }], user?._id ?? '', true) : [];
};

export const getFilesToDownloadInAvatars = (avatars: readonly Avatar[] = []): readonly QueuedFile[] =>
  avatars.flatMap(({ _id, images }) => {
    // One size is enough for an avatar; one that lacks 'site-low-res' gives no file, whatever
    // other sizes it has.
    const image = images?.find(({ type }) => type === 'site-low-res');
    return image?.url ? owned([{ fileUrl: image.url, fileExtension: extensionOf(image) }], _id, true) : [];
  });
