/*
 * Frames a list in a modal with a head, a close button and, for long lists, a search field. The
 * modal owns the typed text but not the list: it hands the text to its children function, which
 * returns what to show. It is visible as long as it is mounted, so the parent opens it by
 * rendering it and has to stop rendering it in onClose. Each new mount starts with an empty
 * search.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { AppModal } from '@/design-system/modals/AppModal';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface LessonsModalProps {
  readonly title: string;
  readonly subtitle?: string;
  /** Few capsules need no search. */
  readonly count: number;
  readonly onClose: () => void;
  /**
   * Called while the modal renders, again after each typed letter. Hooks used directly in it would
   * count as hooks of the modal.
   */
  readonly children: (searchText: string) => ReactNode;
}

/**
 * The last count without a field: 15 capsules show none, 16 do.
 */
const LESSONS_WITHOUT_SEARCH = 15;

/** All capsules of one kind over a learner's report. */
export const LessonsModal = ({ title, subtitle, count, onClose, children }: LessonsModalProps) => {
  const t = useTranslate();
  const [typedText, setTypedText] = useState('');
  // The count has to be that of the whole list, not of the matches. If 20 capsules shrank to 3
  // matches and 3 were passed, the field would vanish in the middle of typing. Without the field
  // the children get an empty text, so a leftover search can't hide anything.
  const hasSearch = count > LESSONS_WITHOUT_SEARCH;
  const placeholder = t('global-user:team.lessonModalPlaceholder');
  return (
    <AppModal isVisible onClose={onClose} style={styles.modal}>
      <View style={styles.head}>
        <View style={styles.titles}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          {subtitle ? (
            <Text numberOfLines={1} style={styles.subtitle}>
              {subtitle}
            </Text>
          ) : null}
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
      {hasSearch && (
        <SearchInput
          size="medium"
          value={typedText}
          onChange={setTypedText}
          onClear={() => setTypedText('')}
          placeholder={placeholder}
          accessibilityLabel={placeholder}
        />
      )}
      {children(hasSearch ? typedText : '')}
    </AppModal>
  );
};

const styles = StyleSheet.create({
  modal: { flex: 1, maxWidth: 720, gap: 12, padding: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  titles: { flex: 1 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  subtitle: { ...Look.type.hint, color: Look.color.hint },
});
