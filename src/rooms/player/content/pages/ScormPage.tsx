import { StyleSheet } from 'react-native';
import { getContentPageName } from '@/core/model/chapter/contentPages';
import { useAppDispatch } from '@/core/store/hooks';
import { trackScormValues } from '@/rooms/player/progress/scormTracking';
import { UpdateNotice } from '@/rooms/player/questions/UpdateNotice';
import type { ContentPageProps } from '../contentPageProps';
import { PackageFrame } from '../packages/PackageFrame';
import { FilledPage } from './FilledPage';

interface PackageMessage {
  readonly type?: unknown;
  readonly values?: unknown;
}

const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null;

/** A packaged course. The page that runs it tells what the learner has reached, and is told where they were. */
export const ScormPage = ({ contentPage, lessonActive }: ContentPageProps) => {
  const dispatch = useAppDispatch();
  const { _id, scormContent } = contentPage;
  if (!_id || !scormContent) return <UpdateNotice />;

  const tracking = lessonActive?.scormTrackings?.find(({ _chapterId }) => _chapterId === _id);
  const receive = (message: unknown): void => {
    const { type, values } = isRecord(message) ? (message as PackageMessage) : {};
    if (type === 'SCORM_VALUES' && isRecord(values) && lessonActive) {
      dispatch(trackScormValues(lessonActive, _id, values));
    }
  };
  const title = getContentPageName(contentPage);
  return (
    <FilledPage title={title}>
      <PackageFrame
        lessonId={lessonActive?._lessonId ?? ''}
        pageId={_id}
        scormContent={scormContent}
        tracking={tracking}
        title={title}
        onMessage={receive}
        style={styles.frame}
      />
    </FilledPage>
  );
};

const styles = StyleSheet.create({ frame: { flex: 1 } });
