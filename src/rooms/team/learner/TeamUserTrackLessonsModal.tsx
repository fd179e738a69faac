import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/core/model/records/common';
import type { LearnerTrack } from '@/core/model/records/team';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { AppModal } from '@/design-system/modals/AppModal';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LearnerTrackLessons } from './LearnerTrackLessons';

interface TeamUserTrackLessonsModalProps {
  readonly track: LearnerTrack;
  readonly userId: Id;
  readonly groupId: Id;
  readonly onClose: () => void;
}

const LESSONS_WITHOUT_SEARCH = 15;

/** The capsules of a track over the learner's report, where there is room for both. */
export const TeamUserTrackLessonsModal = ({
  track,
  userId,
  groupId,
  onClose,
}: TeamUserTrackLessonsModalProps) => {
  const t = useTranslate();
  const [searchText, setSearchText] = useState('');
  const placeholder = t('global-user:team.lessonModalPlaceholder');
  return (
    <AppModal isVisible onClose={onClose} style={styles.modal}>
      <View style={styles.head}>
        <View style={styles.titles}>
          <Text role="heading" {...{ 'aria-level': 2 }} style={styles.title}>
            {t('global-user:team.lessonModalTitle')}
          </Text>
          <Text numberOfLines={1} style={styles.track}>
            {track.trackTitle}
          </Text>
        </View>
        <APPIconButtonDWQ
          variant="ghost-default"
          size="medium"
          color={Look.color.text}
          Icon={XIcon}
          accessibilityLabel={t('global-user:close')}
          onPress={onClose}
        />
      </View>
      {(track.lessonStats?.length ?? 0) > LESSONS_WITHOUT_SEARCH && (
        <SearchInput
          value={searchText}
          onChange={setSearchText}
          placeholder={placeholder}
          aria-label={placeholder}
        />
      )}
      <LearnerTrackLessons
        track={track}
        userId={userId}
        groupId={groupId}
        searchText={searchText}
        onLeave={onClose}
      />
    </AppModal>
  );
};

const styles = StyleSheet.create({
  modal: { height: '90%', maxWidth: 720, gap: 12, padding: 24 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  titles: { flex: 1 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  track: { ...Look.type.hint, color: Look.color.hint },
});
