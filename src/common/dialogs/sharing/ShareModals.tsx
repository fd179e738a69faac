/*
 * Two wrappers around SearchUserModal, one for lessons and one for tips. Each supplies its own
 * request for finding people and its own action for the share, and remembers who was chosen so
 * that their rows change to shared. The modal stays open, so several people can be chosen one
 * after the other.
 */
import { useState } from 'react';
import { fetchLessonUsers } from '@/core/learner-api/lessons/requests';
import { fetchTipsUsers } from '@/core/learner-api/tips/requests';
import type { Id } from '@/core/model/records/common';
import type { Lesson } from '@/core/model/records/lessons';
import type { Tip } from '@/core/model/records/tips';
import { useAppDispatch } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { SearchUserModal } from './SearchUserModal';
import { createLessonToShare, createTipsToShare } from './shareActions';

/**
 * Sent as maxResults in the search for tips; the search for lessons passes no limit.
 */
const MOST_USERS = 10;

interface LessonShareModalProps {
  readonly lesson: Pick<Lesson, '_id'>;
  readonly onClose: () => void;
}

/** Sends a lesson to colleagues who may open it. */
export const LessonShareModal = ({ lesson: { _id }, onClose }: LessonShareModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Lives only as long as the modal. When it is mounted again the list starts empty, whatever was
  // shared before.
  const [sharedWith, setSharedWith] = useState<readonly Id[]>([]);
  return (
    <SearchUserModal
      purpose={t('global-user:lesson.finish.shareLesson')}
      fetchUserFunction={(text) => dispatch(fetchLessonUsers(_id, text))}
      selectedUsers={sharedWith}
      onUserChoosed={(user) => {
        dispatch(createLessonToShare(_id, user._id));
        // Adding the id marks the row as shared and disables its button. A new array is needed,
        // since React skips a state update that gets the same one.
        setSharedWith([...sharedWith, user._id]);
      }}
      onClose={onClose}
    />
  );
};

interface TipsShareModalProps {
  readonly tips: Pick<Tip, '_id'>;
  readonly onClose: () => void;
}

/** The same for a tip. */
export const TipsShareModal = ({ tips: { _id = '' }, onClose }: TipsShareModalProps) => {
  const dispatch = useAppDispatch();
  const [sharedWith, setSharedWith] = useState<readonly Id[]>([]);
  return (
    <SearchUserModal
      fetchUserFunction={(search) =>
        dispatch(fetchTipsUsers({ tipsId: _id, search, maxResults: MOST_USERS }))
      }
      selectedUsers={sharedWith}
      onUserChoosed={(user) => {
        // The share is dispatched before the row is marked, and no answer from the service is
        // awaited.
        dispatch(createTipsToShare(_id, user._id));
        setSharedWith([...sharedWith, user._id]);
      }}
      onClose={onClose}
    />
  );
};
