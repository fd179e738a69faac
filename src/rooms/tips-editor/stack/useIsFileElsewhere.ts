import { useEffect, useState } from 'react';
import { getFilesToUpload } from '@/core/learner-api/tips-writing/editTipActions';
import type { EditableTip } from '@/core/store/state/tips';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { hasOwnFile } from '@/platform/ownFiles/ownFiles';

const isOneMissing = async (files: readonly string[]): Promise<boolean> =>
  !(await Promise.all(files.map(hasOwnFile))).every(Boolean);

/** A picture or film of the tip lies on another device of its author's, and has not left that yet. */
export const useIsFileElsewhere = (tip: EditableTip): boolean => {
  const files = getFilesToUpload(tip)
    .map(({ sourceFilePath }) => sourceFilePath)
    .join(' ');
  const [missing, setMissing] = useState('');
  useEffect(() => {
    let isCurrent = true;
    isOneMissing(files ? files.split(' ') : [])
      .then((isMissing) => isCurrent && setMissing(isMissing ? files : ''))
      .catch(captureException);
    return () => {
      isCurrent = false;
    };
  }, [files]);
  return missing !== '' && missing === files;
};
