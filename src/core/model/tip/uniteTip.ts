import type { EditableTip, TipVersion } from '@/core/store/state/tips';
import type { Tip, TipAsset, TipImage, TipVideo } from '../records/tips';
import { isSame } from '../uniting/isSame';
import { uniteFields } from '../uniting/uniteFields';
import { withoutMarks } from './marks';
import { getTipAssets } from './timeline';

// A tip that waits here may have been changed or published on another device meanwhile. What its author did here is put
// together with that, field by field, and takes back nothing that they didn't see.

type File = TipAsset | TipImage;
type Addresses = ReadonlyMap<string, string>;

export const toVersion = (tip: TipVersion): TipVersion => ({
  updatedAt: tip.updatedAt,
  status: tip.status,
  notion: tip.notion,
  _accessingUserGroupIds: tip._accessingUserGroupIds,
  _categoryIds: tip._categoryIds,
});

/** By these an uploaded file is known as one that still lies on a device. */
const getNames = (file: File): readonly string[] =>
  [file.localUrl, 'cid' in file ? file.cid : undefined].filter((name) => name !== undefined);

const findAddresses = (tips: readonly Tip[]): Addresses =>
  new Map(
    tips
      .flatMap((tip): readonly File[] => [...(tip.notion?.icons ?? []), ...getTipAssets(tip)])
      .flatMap((file) => getNames(file).flatMap((name) => (file.url ? [[name, file.url] as const] : []))),
  );

/** Which copy of an uploaded file a device has is its own business. */
const withAddress =
  (addresses: Addresses) =>
  <SomeFile extends File>(file: SomeFile): SomeFile => {
    const url = file.url || getNames(file).flatMap((name) => addresses.get(name) ?? [])[0];
    const { localUrl: _, ...shared } = file;
    return url ? ({ ...shared, url } as SomeFile) : file;
  };

/** The parts of a tip that are changed each for itself. Only the service names questions. */
const toFields = (
  { notion, _accessingUserGroupIds, _categoryIds }: TipVersion,
  addresses: Addresses = new Map(),
) => {
  const complete = withAddress(addresses);
  const { coverImageUrl, ...film }: TipVideo = notion?.video?.[0] ?? {};
  const { videoMetaData } = film;
  const { _id: _name, ...question }: { readonly _id?: string } = notion?.quizz?.questions?.[0] ?? {};
  return {
    name: notion?.name,
    content: notion?.content,
    icons: notion?.icons?.map(complete),
    coverImageUrl,
    film: videoMetaData
      ? { ...film, videoMetaData: { ...videoMetaData, assets: videoMetaData.assets?.map(complete) } }
      : film,
    question,
    _accessingUserGroupIds,
    _categoryIds,
  };
};

type TipFields = ReturnType<typeof toFields>;

const isEmpty = (value: object): boolean => !Object.keys(value).length;

/** Films are cut without a line: this device keeps the copies that it has. */
const withOwnCopies = ({ videoMetaData, ...film }: TipVideo, own: Tip): TipVideo => {
  if (!videoMetaData) return film;
  const copies = new Map(getTipAssets(own).map(({ cid, localUrl }) => [cid, localUrl]));
  const assets = videoMetaData.assets?.map((asset) => ({ localUrl: copies.get(asset.cid), ...asset }));
  return { ...film, videoMetaData: { ...videoMetaData, assets } };
};

/** The service's tip with other contents. */
const withFields = (theirs: EditableTip, draft: EditableTip, fields: TipFields): EditableTip => {
  const { coverImageUrl, film, question, _accessingUserGroupIds, _categoryIds, ...texts } = fields;
  const video = { ...withOwnCopies(film, draft), ...(coverImageUrl && { coverImageUrl }) };
  const { _id } = theirs.notion?.quizz?.questions?.[0] ?? {};
  const questions = [{ ...question, ...(_id && { _id }) }] as never;
  return {
    ...draft,
    ...theirs,
    _accessingUserGroupIds,
    _categoryIds,
    notion: {
      ...(theirs.notion ?? draft.notion),
      ...texts,
      video: isEmpty(video) ? undefined : [video],
      quizz: isEmpty(question) ? undefined : { ...theirs.notion?.quizz, questions },
    } as EditableTip['notion'],
  };
};

const isSeenByOthers = ({ status }: TipVersion): boolean => status === 'completed';

const NAMES = Object.keys(toFields({})) as (keyof TipFields)[];

const findTouched = (before: TipFields, now: TipFields): readonly (keyof TipFields)[] =>
  NAMES.filter((name) => !isSame(before[name], now[name]));

/** What the draft goes on from. Its last saving may have arrived though the answer got lost. */
const findOrigin = (theirs: TipFields, { madeFrom, sentAs }: EditableTip): TipVersion => {
  if (!madeFrom || !sentAs) return madeFrom ?? sentAs ?? {};
  const sent = toFields(sentAs);
  const hasArrived = findTouched(toFields(madeFrom), sent).some((name) => isSame(theirs[name], sent[name]));
  return hasArrived ? sentAs : madeFrom;
};

/** Of several savings without an answer an earlier one may have arrived: what theirs still says as before did not. */
const findBase = (theirs: TipFields, before: TipFields, origin: TipFields): TipFields => ({
  ...origin,
  ...Object.fromEntries(
    NAMES.filter((name) => isSame(theirs[name], before[name])).map((name) => [name, before[name]]),
  ),
});

const compare = (theirs: EditableTip, draft: EditableTip) => {
  const addresses = findAddresses([theirs, draft]);
  const known = toFields(theirs, addresses);
  const origin = findOrigin(known, draft);
  const base = findBase(known, toFields(draft.madeFrom ?? {}, addresses), toFields(origin, addresses));
  const mine = toFields(draft, addresses);
  return { known, origin, base, mine, touched: findTouched(base, mine) };
};

const isNewer = (theirs: Tip, { updatedAt }: TipVersion): boolean =>
  !updatedAt || !theirs.updatedAt || theirs.updatedAt > updatedAt;

/**
 * The draft as it goes on from the service's tip; nothing when that says all of it already. With a `clash` its author has
 * to choose: the same part was changed in both places, or others read by now what was changed here as a draft.
 */
export const uniteTip = (theirs: EditableTip, waiting: EditableTip): EditableTip | undefined => {
  const { clash, ...draft } = waiting;
  if (draft.madeFrom && !isNewer(theirs, draft.madeFrom)) return clash ? draft : waiting;
  const { known, origin, base, mine, touched } = compare(theirs, draft);
  const { record, conflicts } = uniteFields(known, mine, base);
  const isRead = isSeenByOthers(theirs);
  const isPublishing = Boolean(draft._canBePublished);
  const hasNews = findTouched(toFields(theirs), record).length > 0;
  if (!hasNews && !conflicts.length && (isRead || !isPublishing)) return undefined;
  const wouldBeRead = isRead && !isSeenByOthers(origin) && !isPublishing && touched.length > 0;
  if (conflicts.length || wouldBeRead) return { ...draft, clash: 'changed' };
  return { ...withFields(theirs, draft, record), madeFrom: toVersion(theirs), sentAs: undefined };
};

/** All that was changed here, on top of the service's tip, for its author to look at once more. */
export const takeOwnChanges = (theirs: EditableTip, draft: EditableTip): EditableTip => {
  const { known, mine, touched } = compare(theirs, draft);
  const own = Object.fromEntries(touched.map((name) => [name, mine[name]]));
  return {
    ...withFields(theirs, withoutMarks(draft), { ...known, ...own }),
    madeFrom: toVersion(theirs),
    tipsDidChange: true,
  };
};
