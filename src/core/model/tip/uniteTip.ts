import type { EditableTip, TipVersion } from '@/core/store/state/tips';
import { isOwnFile } from '@/platform/ownFiles/types';
import type { Tip, TipAsset, TipImage, TipVideo } from '../records/tips';
import { isSame } from '../uniting/isSame';
import { uniteFields } from '../uniting/uniteFields';
import { getPlanWhenDone, isReadByOthers, withoutMarks } from './marks';
import { getTipAssets } from './timeline';

// A tip that waits here may have been changed or published on another device meanwhile. What its author did here is put
// together with that, field by field, and takes back nothing that they didn't see.

type File = TipAsset | TipImage;
type Version = Pick<Tip, 'notion'>;
type Address = readonly [name: string, url: string];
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

const getClips = (video: readonly TipVideo[] | undefined): readonly TipAsset[] =>
  video?.[0]?.videoMetaData?.assets ?? [];

const findFileAddresses = (tips: readonly Version[]): readonly Address[] =>
  tips
    .flatMap(({ notion }): readonly File[] => [...(notion?.icons ?? []), ...getClips(notion?.video)])
    .flatMap((file) => getNames(file).flatMap((name) => (file.url ? [[name, file.url] as const] : [])));

/** A cover forgets its name when it is uploaded. It is made with new clips only: by these it is known. */
const findCoverAddresses = (tips: readonly Version[]): readonly Address[] => {
  const covers = tips.flatMap(({ notion }) => {
    const cover = notion?.video?.[0]?.coverImageUrl;
    const clips = getClips(notion?.video).map(({ cid }) => cid);
    return cover ? [{ cover, clips: clips.join(' ') }] : [];
  });
  const uploaded = new Map(
    covers.filter(({ cover }) => !isOwnFile(cover)).map(({ cover, clips }) => [clips, cover]),
  );
  return covers.flatMap(({ cover, clips }) => {
    const address = isOwnFile(cover) && uploaded.get(clips);
    return address ? [[cover, address] as const] : [];
  });
};

const findAddresses = (tips: readonly Version[]): Addresses =>
  new Map([...findFileAddresses(tips), ...findCoverAddresses(tips)]);

/** Which copy of an uploaded file a device has is its own business. */
const withAddress =
  (addresses: Addresses) =>
  <SomeFile extends File>(file: SomeFile): SomeFile => {
    const url = file.url || getNames(file).flatMap((name) => addresses.get(name) ?? [])[0];
    const { localUrl: _, ...shared } = file;
    return url ? ({ ...shared, url } as SomeFile) : file;
  };

/**
 * The parts of a tip that are changed each for itself. Only the service names questions, and from which file a film is
 * played follows from its clips.
 */
const toFields = (
  { notion, _accessingUserGroupIds, _categoryIds }: TipVersion,
  addresses: Addresses = new Map(),
) => {
  const complete = withAddress(addresses);
  const { coverImageUrl = '', value: _file, ...film }: TipVideo = notion?.video?.[0] ?? {};
  const { videoMetaData } = film;
  const { _id: _name, ...question }: { readonly _id?: string } = notion?.quizz?.questions?.[0] ?? {};
  return {
    name: notion?.name,
    content: notion?.content,
    icons: notion?.icons?.map(complete),
    coverImageUrl: addresses.get(coverImageUrl) ?? coverImageUrl,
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

/** A film that is one file is played from its address, once it has one. */
const withFile = (film: TipVideo, value: string | undefined): TipVideo =>
  value === undefined ? film : { ...film, value: value || getClips([film])[0]?.url || '' };

interface Copies {
  readonly theirs: EditableTip;
  readonly draft: EditableTip;
  /** What theirs says, with all addresses. */
  readonly known: TipFields;
}

/** The service's tip with other contents. */
const withFields = ({ theirs, draft, known }: Copies, fields: TipFields): EditableTip => {
  const { coverImageUrl, film, question, _accessingUserGroupIds, _categoryIds, ...texts } = fields;
  const { value } = (isSame(film, known.film) ? theirs : draft).notion?.video?.[0] ?? {};
  const video = {
    ...withFile(withOwnCopies(film, draft), value),
    ...(coverImageUrl && { coverImageUrl }),
  };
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

const NAMES = Object.keys(toFields({})) as (keyof TipFields)[];

const findTouched = (before: TipFields, now: TipFields): readonly (keyof TipFields)[] =>
  NAMES.filter((name) => !isSame(before[name], now[name]));

/** What the draft goes on from. Its last saving may have arrived though the answer got lost. */
const findOrigin = (
  theirs: TipFields,
  { madeFrom, sentAs }: Pick<EditableTip, 'madeFrom' | 'sentAs'>,
  addresses: Addresses,
): TipVersion => {
  if (!madeFrom || !sentAs) return madeFrom ?? sentAs ?? {};
  const sent = toFields(sentAs, addresses);
  const changed = findTouched(toFields(madeFrom, addresses), sent);
  const hasArrived = changed.some((name) => isSame(theirs[name], sent[name]));
  return hasArrived ? sentAs : madeFrom;
};

/** Of several savings without an answer an earlier one may have arrived: what theirs still says as before did not. */
const findBase = (theirs: TipFields, before: TipFields, origin: TipFields): TipFields => ({
  ...origin,
  ...Object.fromEntries(
    NAMES.filter((name) => isSame(theirs[name], before[name])).map((name) => [name, before[name]]),
  ),
});

/** Drafts of earlier versions don't say what they were made from: the service's tip, as the device has it. */
const getOrigins = (theirs: EditableTip, { madeFrom, sentAs, status }: EditableTip) =>
  madeFrom || sentAs ? { madeFrom, sentAs } : { madeFrom: { ...toVersion(theirs), status } };

const compare = (theirs: EditableTip, draft: EditableTip) => {
  const origins = getOrigins(theirs, draft);
  const addresses = findAddresses([
    ...Object.values(origins).filter((one) => one !== undefined),
    theirs,
    draft,
  ]);
  const known = toFields(theirs, addresses);
  const origin = findOrigin(known, origins, addresses);
  const base = findBase(known, toFields(origins.madeFrom ?? {}, addresses), toFields(origin, addresses));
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
  const isRead = isReadByOthers(theirs);
  const isPublishing = getPlanWhenDone(draft) === 'publish';
  const hasNews = findTouched(toFields(theirs), record).length > 0;
  if (!hasNews && !conflicts.length && (isRead || !isPublishing)) return undefined;
  const wouldBeRead = isRead && !isReadByOthers(origin) && !isPublishing && touched.length > 0;
  if (conflicts.length || wouldBeRead) return { ...draft, clash: 'changed' };
  return { ...withFields({ theirs, draft, known }, record), madeFrom: toVersion(theirs), sentAs: undefined };
};

/** Does the author read the same in both? Files may have got their addresses meanwhile. */
export const hasSameContents = (one: EditableTip, other: EditableTip): boolean => {
  const addresses = findAddresses([one, other]);
  return !findTouched(toFields(one, addresses), toFields(other, addresses)).length;
};

/**
 * What its author changed here on top of the service's tip, for them to look at once more. Where both changed the same,
 * the version counts that they chose. Where none did, they were asked because others read the tip by now: then theirs is
 * all of it.
 */
export const takeVersion = (
  version: 'mine' | 'theirs',
  theirs: EditableTip,
  draft: EditableTip,
): EditableTip | undefined => {
  const { known, base, mine, touched } = compare(theirs, draft);
  const { conflicts } = uniteFields(known, mine, base);
  const isDropped = version === 'theirs' && !conflicts.length;
  const taken = touched.filter((name) => version === 'mine' || !conflicts.includes(name));
  const fields = { ...known, ...Object.fromEntries(taken.map((name) => [name, mine[name]])) };
  if (isDropped || (version === 'theirs' && isSame(toFields(theirs), fields))) return undefined;
  return {
    ...withFields({ theirs, draft: withoutMarks(draft), known }, fields),
    madeFrom: toVersion(theirs),
    tipsDidChange: true,
  };
};
