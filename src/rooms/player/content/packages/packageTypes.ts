import type { StyleProp, ViewStyle } from 'react-native';
import type { Id } from '@/core/model/records/common';
import type { ContentPage } from '@/core/model/records/lessons';
import type { ScormTracking } from '@/core/model/records/progress';

/** What a package is told when it starts. */
export interface PackageStart {
  readonly type: 'SCORM_STATE';
  /** Where the learner was. */
  readonly tracking?: Partial<ScormTracking>;
  readonly learner: { readonly id?: Id; readonly name: string };
  /** Nothing counts any more. */
  readonly isReview: boolean;
  /** Of the way through a package of several parts. */
  readonly look: {
    readonly back: string;
    readonly next: string;
    readonly color?: string;
    readonly textColor?: string;
  };
}

export interface PackageFrameProps {
  readonly lessonId: Id;
  readonly pageId: Id;
  readonly scormContent: NonNullable<ContentPage['scormContent']>;
  readonly start: PackageStart;
  readonly title: string;
  readonly userAgent?: string;
  readonly onMessage: (message: unknown) => void;
  /** Phones end the pages of an app that is away. The package has to start again, where the learner is by now. */
  readonly onGone?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}
