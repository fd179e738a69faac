/*
 * Edits a question in which labels are matched to zones of a picture. `matchingOperation`
 * separates the place of the question from the other fields and lays the partial question returned
 * by `change` over the old one, so each operation names only the fields it replaces. A label
 * points at its zone by `zoneId`, and the operations that remove zones release those labels in the
 * same step.
 */
import type { Id } from '@/core/model/records/common';
import type { AuthoredLabel, AuthoredLesson, AuthoredQuestion, AuthoredZone } from '../records';
import { changeQuestion } from './changes';
import { editOperation } from './lessonChanges';
import { replaceOrAdd } from './lists';
import type { QuestionPlace } from './places';

// Labels to put on the zones of a picture. A label whose zone goes belongs nowhere.

const matchingOperation = <Fields extends object>(
  change: (question: AuthoredQuestion, fields: Fields) => Partial<AuthoredQuestion>,
) =>
  editOperation(
    ({
      lesson,
      notionIndex,
      questionIndex,
      quizzName,
      ...fields
    }: QuestionPlace & { readonly lesson: AuthoredLesson } & Fields) =>
      changeQuestion(lesson, { notionIndex, quizzName, questionIndex }, (question) => ({
        ...question,
        ...change(question, fields as unknown as Fields),
      })),
  );

/**
 * An empty `zoneId` means that the label is on no zone. The label itself stays in the list, with
 * its other fields.
 */
const freeLabels = (
  labels: readonly AuthoredLabel[] | undefined,
  isFreed: (zoneId: AuthoredLabel['zoneId']) => boolean,
): readonly AuthoredLabel[] | undefined =>
  labels?.map((label) => (isFreed(label.zoneId) ? { ...label, zoneId: '' } : label));

/**
 * Changes the picture alone; zones and labels stay, unlike in the reset below.
 */
export const updateLabelMatchingImage = matchingOperation(
  (_question, { icons }: { readonly icons: AuthoredQuestion['icons'] }) => ({ icons }),
);

/**
 * Zones are drawn for one picture and go with it, so every label is released, whatever its zone
 * was.
 */
export const resetLabelMatchingImageAndZones = matchingOperation(({ labels }) => ({
  icons: [],
  zones: [],
  labels: freeLabels(labels, () => true),
}));

/**
 * A zone that keeps its `_id` keeps its labels, since they refer to nothing else.
 */
export const updateLabelMatchingZone = matchingOperation(
  ({ zones }, { newZone }: { readonly newZone: AuthoredZone }) => ({
    zones: replaceOrAdd(zones, newZone, ({ _id }) => _id === newZone._id),
  }),
);

/**
 * Deleting `z1` from zones `z1` and `z2` leaves `z2` and releases only the labels on `z1`. For an
 * unknown zone the empty result overrides nothing, so zones and labels stay as they are.
 */
export const deleteLabelMatchingZone = matchingOperation(
  ({ zones, labels }, { zoneId }: { readonly zoneId: Id }) =>
    zones?.some(({ _id }) => _id === zoneId)
      ? {
          zones: zones.filter(({ _id }) => _id !== zoneId),
          labels: freeLabels(labels, (id) => id === zoneId),
        }
      : {},
);

export const updateLabelMatchingLabels = matchingOperation(
  (_question, { newLabels }: { readonly newLabels: readonly AuthoredLabel[] }) => ({ labels: newLabels }),
);

export const updateLabelMatchingConfig = matchingOperation(
  (_question, { newConfig }: { readonly newConfig: AuthoredQuestion['quizzConfig'] }) => ({
    quizzConfig: newConfig,
  }),
);
