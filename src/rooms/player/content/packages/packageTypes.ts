import type { StyleProp, ViewStyle } from 'react-native';
import type { Id } from '@/core/model/records/common';
import type { ContentPage } from '@/core/model/records/lessons';
import type { ScormTracking } from '@/core/model/records/progress';

export interface PackageFrameProps {
  readonly lessonId: Id;
  readonly pageId: Id;
  readonly scormContent: NonNullable<ContentPage['scormContent']>;
  /** Where the learner was. */
  readonly tracking?: ScormTracking;
  readonly title: string;
  readonly onMessage: (message: unknown) => void;
  readonly style?: StyleProp<ViewStyle>;
}
