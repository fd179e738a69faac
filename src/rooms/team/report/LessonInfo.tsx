/*
 * Turns a lesson into the props of ContentInfo, which does all the drawing. It picks the picture,
 * formats points and duration, and passes learners, waiting and certificates through untouched.
 * The one decision made here is whether the lesson can be opened, which depends on finding it in
 * the store.
 */
import type { ReactNode } from 'react';
import { getLessonValidationLabel } from '@/core/learner-api/display/lessonDisplay';
import { getChapterIcon } from '@/core/model/chapter/rules';
import { getLessonImage } from '@/core/model/lesson/getters';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Lesson } from '@/core/model/records/lessons';
import type { LearnerStatus } from '@/core/model/records/team';
import { useAppSelector } from '@/core/store/hooks';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TrophyIcon } from '@/design-system/icons/general/TrophyIcon';
import { humanizeDuration } from '@/i18n/durations';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { FIGURE_COLORS } from '../cards/FigureCard';
import type { CertificateName } from './CertificatesCard';
import { ContentInfo } from './ContentInfo';

interface LessonInfoProps {
  readonly lesson: Lesson;
  readonly learners: readonly LearnerStatus[] | undefined;
  readonly waiting?: ReactNode;
  readonly certificates?: readonly CertificateName[];
  /**
   * Always supplied by the caller, but passed on only when the lesson is found in the store.
   */
  readonly onOpen: () => void;
}

/** A capsule as its report describes it. Managers open those that they may do themselves. */
export const LessonInfo = ({ lesson, learners, waiting, certificates, onOpen }: LessonInfoProps) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  const language = useLanguage();
  // The lesson itself comes as a prop, so its description shows even when this lookup finds
  // nothing. Only the open button disappears then, because ContentInfo hides it without onOpen.
  const canOpen = useAppSelector((state) => Boolean(getLessonFromId(state, lesson._id)));
  // The picture is the lesson's mobile image, or the icon of the chapter at index 0 when that is
  // null or undefined. The duration is multiplied by 1000 before formatting, so 90 is passed as
  // 90000, and a missing one counts as 0.
  return (
    <ContentInfo
      title={lesson.title}
      pictureUrl={getLessonImage(lesson, 'mobile') ?? getChapterIcon(lesson, 0)}
      aboutTitle={t('global-user:team.managerCapsule.aboutCapsule')}
      validation={{
        label: t('global-user:lesson.startPage.lessonValidationType.label'),
        text: getLessonValidationLabel({ lesson }, t),
      }}
      certificates={certificates}
      facts={[
        {
          Icon: TrophyIcon,
          label: t('global-user:team.lesson.infos.totalPoints'),
          value: formatNumberWithUnits({ num: lesson.points }),
          color: FIGURE_COLORS.warning,
        },
        {
          Icon: ClockIcon,
          label: t('global-user:team.lesson.infos.totalDuration'),
          value: humanizeDuration((lesson.duration ?? 0) * 1000, language),
        },
      ]}
      learners={learners}
      waiting={waiting}
      openLabel={t('global-user:team.lesson.seeLesson')}
      onOpen={canOpen ? onOpen : undefined}
    />
  );
};
