/*
 * Runs a packaged course in a frame and joins it to the learner's progress. On mounting, a
 * snapshot of the stored tracking, the learner and the look is put together and handed to the
 * frame. Messages from the package go to the report handler, and when the frame says that the
 * package is gone, a new key mounts everything again with a fresh snapshot.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getDesign } from '@/core/context/design/designSelectors';
import { getScormUserAgent } from '@/core/learner-api/display/lessonDisplay';
import { getContentPageName, type Page } from '@/core/model/chapter/contentPages';
import { getScormData } from '@/core/model/progress/recordSelectors';
import type { Id } from '@/core/model/records/common';
import { getOwnShortName } from '@/core/model/user/names';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from '../contentPageProps';
import { PackageFrame } from '../packages/PackageFrame';
import type { PackageStart } from '../packages/packageTypes';
import { usePackageReports } from '../packages/usePackageReports';
import { FilledPage } from './FilledPage';

/**
 * The id and the content are asked for separately because ScormPage has checked that both exist,
 * while the page's own fields may be empty.
 */
interface CourseProps extends ContentPageProps {
  readonly pageId: Id;
  readonly scormContent: NonNullable<Page['scormContent']>;
  readonly onGone: () => void;
}

const Course = ({ pageId, scormContent, onGone, ...props }: CourseProps) => {
  const { contentPage, lessonActive } = props;
  const user = useAppSelector(({ userProfile }) => userProfile);
  // Gets the page's props as they are now, unlike the start data below, which stays fixed until
  // the next mounting.
  const hear = usePackageReports(pageId, props);
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // The package reads where the learner was when it starts; what it reports meanwhile must not start it anew.
  const [start] = useState<PackageStart>(() => {
    // An empty tracking object is sent as undefined, so that a first visit differs from one with
    // something to resume. A lesson achieved at 100 starts as a review; without an active lesson
    // it does not.
    const tracking = getScormData(lessonActive, contentPage);
    return {
      type: 'SCORM_STATE',
      tracking: Object.keys(tracking).length ? tracking : undefined,
      learner: { id: user._id, name: getOwnShortName(user) },
      isReview: lessonActive?.achieved === 100,
      look: {
        back: t('global-user:back'),
        next: t('global-user:continue'),
        color: mainColor,
        textColor: mainColorText,
      },
    };
  });
  const title = getContentPageName(contentPage);
  return (
    <FilledPage title={title}>
      <PackageFrame
        lessonId={lessonActive?._lessonId ?? ''}
        pageId={pageId}
        scormContent={scormContent}
        start={start}
        title={title}
        userAgent={getScormUserAgent({ contentPage })}
        onMessage={hear}
        onGone={onGone}
        style={styles.frame}
      />
    </FilledPage>
  );
};

/** A packaged course. The page that runs it tells what the learner has reached, and is told where they were. */
export const ScormPage = (props: ContentPageProps) => {
  const { _id, scormContent } = props.contentPage;
  // Serves as the key of Course: going from 0 to 1 throws the old one away, and its start state is
  // read anew. Two calls from the same render both set 1, so they cause a single restart.
  const [nbGone, setNbGone] = useState(0);
  // A page without an id or without package content can't be run and shows the notice instead.
  return _id && scormContent ? (
    <Course
      key={nbGone}
      pageId={_id}
      scormContent={scormContent}
      onGone={() => setNbGone(nbGone + 1)}
      {...props}
    />
  ) : (
    <UpdateNotice />
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 } });
