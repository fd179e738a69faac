/** The prepared variants of a picture. */
export const MediaImageType = {
  ORIGINAL: 'original',
  SITE: 'site',
  SITE_LOW_RES: 'site-low-res',
  MOBILE: 'mobile',
  SMALL: 'small',
  TINY: 'tiny',
  SPECIFIC: 'specific',
} as const;

/**
 * Besides kinds of media the list holds two picture formats, png and jpg, and the words all and
 * unknown, so code that branches on its values has to decide about those as well.
 */
export const MEDIA_TYPES = {
  IMAGE: 'image',
  VIDEO: 'video',
  AUDIO: 'audio',
  SCORM: 'scorm',
  PDF: 'pdf',
  PPT: 'ppt',
  MODEL3D: 'model3d',
  PRESENTATION: 'presentation',
  GENERIC: 'generic',
  ALL: 'all',
  UNKNOWN: 'unknown',
  IMAGE_PNG: 'png',
  IMAGE_JPG: 'jpg',
} as const;

export const MEDIA_SERVICES = {
  LIBCAST: 'libcast',
  INTERNAL: 'internal',
  YOUTUBE: 'youtube',
  FILESTACK: 'filestack',
} as const;

/** Design tools whose documents can become media. */
export const INTEGRATION_TYPES = { CANVA: 'canva', EXCALIDRAW: 'excalidraw' } as const;

/**
 * Names are parted by one space within a line, so none may hold a space itself, and a doubled
 * space would add an empty name.
 */
const CANVA_DOCUMENTS = [
  'A4Document Announcement BirthdayCard BirthdayInvitation BlogBanner BookCover Bookmark Brochure BusinessCard',
  'Calendar Card Certificate DesktopWallpaper EmailHeader EtsyShopCover EtsyShopIcon FacebookAd FacebookAppAd',
  'FacebookCover FacebookEventCover FacebookPost Flyer GiftCertificate Infographic InstagramPost InstagramStory',
  'Invitation Invoice Label LargeRectangleAd LeaderboardAd LessonPlan Letter LinkedInBanner Logo MagazineCover',
  'MediumRectangleAd Menu MindMap Newsletter PhotoCollage PinterestGraphic Postcard Poster Presentation',
  'Presentation43 ProductLabel RecipeCard Resume SnapchatGeofilter SocialMedia Ticket TumblrGraphic TwitterHeader',
  'TwitterPost WattpadBookCover WeddingInvitation WideSkyscraperAd Worksheet Yearbook YouTubeChannelArt',
  'YouTubeThumbnail',
].flatMap((line) => line.split(' '));

/**
 * Maps the upper-case form of each name to its mixed-case spelling: A4DOCUMENT gives A4Document.
 * The type admits any string as a key, but a name that is not in the list gives undefined.
 */
export const CANVA_TYPES: Readonly<Record<string, string>> = Object.fromEntries(
  CANVA_DOCUMENTS.map((name) => [name.toUpperCase(), name]),
);

/** The variant of a video that also says what is to be seen. */
export const VIDEO_METADATA_SUBTYPE = { AUDIO_DESCRIPTION: 'audio-description' } as const;

const GENERATION_STATUS = { IN_PROGRESS: 'in-progress', COMPLETED: 'completed', FAILED: 'failed' } as const;

/**
 * One object under three names: a state added or renamed for one of them changes for the other two
 * as well.
 */
export {
  GENERATION_STATUS as IMAGE_DESCRIPTION_GENERATION_STATUS,
  GENERATION_STATUS as SubtitleGenerationStatus,
  GENERATION_STATUS as TagsGenerationStatus,
};
