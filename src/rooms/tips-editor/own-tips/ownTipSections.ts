/*
 * Turns a collection of tips into the titled, coloured sections of a list. Tips are first narrowed
 * by type, then tested against the stages in their fixed order, and sorted within a stage by their
 * last change. Both steps are wrapped in memo, so they must stay pure and leave their input as it
 * is.
 */
import { type Collection, listOf } from '@/core/model/collections';
import type { TipType } from '@/core/model/records/tips';
import { isMilestoneTips } from '@/core/model/tip/getters';
import type { EditableTip } from '@/core/store/state/tips';
import { Look } from '@/design-system/tokens/look';
import { memo } from '@/helpers/memo';

/** When a tip was last changed, here or elsewhere. */
export const getTipUpdateTime = ({ localUpdatedAt, updatedAt }: EditableTip): number | undefined =>
  Math.max(localUpdatedAt ?? 0, Date.parse(updatedAt ?? '') || 0) || undefined;

/**
 * Milestone tips are dropped whatever the type; an undefined type lets all the others through.
 */
export const filterTipsByType = memo(
  (tips: Collection<EditableTip>, type: TipType | undefined): readonly EditableTip[] =>
    listOf(tips).filter((tip) => !isMilestoneTips(tip) && (!type || tip.tipsType === type)),
);

interface Stage {
  readonly key: 'draft' | 'pending' | 'online' | 'refused';
  readonly titleKey: string;
  readonly color: string;
  /**
   * The tests of the stages must exclude one another, since a tip that passed two would be listed
   * twice.
   */
  readonly isIn: (tip: EditableTip) => boolean;
}

/**
 * Builds a stage test: the validation status counts once the tip's own status is 'completed', so a
 * draft with an old validation status stays a draft.
 */
const isSentAnd =
  (validation: EditableTip['validationStatus']) =>
  ({ status, validationStatus }: EditableTip): boolean =>
    status === 'completed' && validationStatus === validation;

const isAccepted = isSentAnd('validated');

/** Where a tip stands, in the order in which its author cares. */
const STAGES: readonly Stage[] = [
  {
    key: 'draft',
    titleKey: 'draftListLabel',
    color: Look.kind.cyan,
    isIn: ({ status }) => status === 'draft',
  },
  {
    key: 'pending',
    titleKey: 'needValidationListLabel',
    color: Look.color.gold,
    isIn: isSentAnd('pending'),
  },
  {
    key: 'online',
    titleKey: 'validatedListLabel',
    color: Look.color.success,
    // Acceptance is recorded in two ways: directly in status, or as a completed tip whose
    // validationStatus is 'validated'.
    isIn: (tip) => tip.status === 'validated' || isAccepted(tip),
  },
  {
    key: 'refused',
    titleKey: 'refusedListLabel',
    color: Look.color.danger,
    isIn: isSentAnd('refused'),
  },
];

interface OwnTipsSection extends Omit<Stage, 'isIn'> {
  readonly data: readonly EditableTip[];
}

/** Tips by where they stand, the latest change first. Stages without tips are left out. */
export const getOwnTipSections = memo((tips: readonly EditableTip[]): readonly OwnTipsSection[] =>
  STAGES.flatMap(({ isIn, ...stage }) => {
    // A tip with neither a local nor a readable remote date has the time undefined and is left
    // out. Since filter returns a new array, sort does not reorder the caller's tips.
    const data = tips
      .filter((tip) => isIn(tip) && getTipUpdateTime(tip))
      .sort((one, other) => (getTipUpdateTime(other) ?? 0) - (getTipUpdateTime(one) ?? 0));
    return data.length ? [{ ...stage, data }] : [];
  }),
);
