/*
 * Describes coaching from one user's side: the groups where they are coached, those where they
 * coach, and the milestones set between coach and learner. People are held in one map by id, while
 * the groups list bare ids.
 */
import type { Id, Iso, Txt } from './common';
import type { Person } from './people';
import type { Tip } from './tips';

/**
 * The three maps are optional, and so is userList inside a group: expect undefined as well as
 * empty.
 */
export interface CoachingGroups {
  readonly userData?: Readonly<
    Record<
      Id,
      Person & {
        readonly userSkills?: Readonly<
          Record<
            Id,
            {
              readonly id?: Id;
              readonly level?: number;
            }
          >
        >;
      }
    >
  >;
  /** the user is coached here; userList = the coaches */
  readonly coachesGroups?: Readonly<
    Record<
      Id,
      {
        readonly _id: Id;
        readonly title?: Txt;
        readonly userList?: readonly Id[];
      }
    >
  >;
  /** the user coaches here; userList = the learners */
  readonly learnersGroups?: Readonly<
    Record<
      Id,
      {
        readonly _id: Id;
        readonly title?: Txt;
        readonly userList?: readonly Id[];
      }
    >
  >;
}

/**
 * Written and read forms share this type: `objectives` goes out as one language and text,
 * `objective` comes back as plain text, so a milestone read can't be sent back unchanged.
 */
export interface Milestone {
  readonly _id: Id;
  readonly _userGroupId?: Id;
  /** set by the service */
  readonly _coachId?: Id;
  readonly _learnerId?: Id;
  readonly startDate?: Iso;
  readonly endDate?: Iso;
  readonly date?: Iso;
  readonly address?: string;
  readonly link?: string;
  /** sent */
  readonly objectives?: {
    readonly lang: string;
    readonly value: string;
  };
  /** answered */
  readonly objective?: Txt;
  readonly isResponseRequired?: boolean;
  /**
   * Ids alone; the levels are in `feedback.skills`.
   */
  readonly skillIds?: readonly Id[];
  /** always answered */
  readonly feedback?: {
    readonly status?: 'pending' | 'valid' | 'invalid';
    readonly title?: string;
    readonly skills?: readonly {
      readonly id?: Id;
      readonly level?: number;
    }[];
  };
  /** the learner's response */
  readonly tips?: Tip;
}
