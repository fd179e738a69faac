import { useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { canUserPostAnyTipsGlobally } from '@/core/context/configuration/socialLearning';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { withoutOutline } from '@/design-system/inputs/fieldStyles';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { PeopleSearch } from '../peopleSearch';
import { LinkButtons } from './LinkButtons';
import { LinkSuggestions } from './LinkSuggestions';
import type { LinkKind } from './links';
import { SendButton } from './SendButton';
import { useLinkedText } from './useLinkedText';

interface DiscussionPostInputProps {
  /** Names what is written, so that it is found again: one for each place and each discussion answered. */
  readonly draftKey: string;
  /** The message with its links, never blank. */
  readonly onSend: (text: string) => void;
  readonly placeholder?: string;
  readonly autoFocus?: boolean;
  /** Absent: nobody can be mentioned. */
  readonly searchPeople?: PeopleSearch;
  readonly canLinkContent?: boolean;
  /** Where the suggestions open. */
  readonly suggestionsSide?: 'above' | 'below';
}

const KINDS: readonly LinkKind[] = ['lesson', 'tips', 'user'];

const Composer = ({
  draftKey,
  onSend,
  placeholder,
  autoFocus = false,
  searchPeople,
  canLinkContent = true,
  suggestionsSide = 'above',
}: DiscussionPostInputProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const profile = useAppSelector(({ userProfile }) => userProfile);
  const canLinkTips = useAppSelector(canUserPostAnyTipsGlobally);
  const field = useRef<TextInput>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const canLink = (kind: LinkKind): boolean => {
    if (kind === 'user') return Boolean(searchPeople);
    return canLinkContent && (kind === 'lesson' || canLinkTips);
  };
  const { text, kind, search, toggleSearch, selectLink, getMarkup, clear, fieldProps } = useLinkedText(
    draftKey,
    field,
    canLink,
  );

  const canSend = text.trim() !== '';
  const isExpanded = isOpen || canSend;
  const send = (): void => {
    onSend(getMarkup().trim());
    clear();
    setIsOpen(false);
    field.current?.blur();
  };

  const suggestions = search && (
    <LinkSuggestions
      key={kind === 'user' ? 'people' : 'contents'}
      kind={kind}
      searchText={search.text}
      onSelect={selectLink}
      onKindChange={toggleSearch}
      canLinkTips={canLinkTips}
      searchPeople={searchPeople}
    />
  );
  const sendButton = <SendButton isDisabled={!canSend} onPress={send} />;
  return (
    <View style={styles.column}>
      {suggestionsSide === 'above' && suggestions}
      <View style={styles.row}>
        <ProfilePictureButton profile={profile as never} size={32} fallbackToAvatar disableAccessibility />
        <View style={[styles.box, isExpanded && styles.open, isFocused && { borderColor: mainColor }]}>
          <View style={styles.field}>
            {/* Gives the field the height of its text. */}
            <Text aria-hidden style={[styles.text, styles.measure]}>
              {`${text}\u200b`}
            </Text>
            <TextInput
              {...fieldProps}
              ref={field}
              multiline
              autoFocus={autoFocus}
              placeholder={placeholder ?? t('global-user:chat.commentInputPlaceholders.generic')}
              placeholderTextColor={Look.color.hint}
              accessibilityLabel={t('global-user:chat.commentInputAccessibility.label')}
              accessibilityHint={t('global-user:chat.commentInputAccessibility.hint')}
              onFocus={() => {
                setIsOpen(true);
                setIsFocused(true);
              }}
              onBlur={() => setIsFocused(false)}
              style={[styles.text, styles.input, withoutOutline]}
            />
          </View>
          {isExpanded ? (
            <View style={styles.actions}>
              <LinkButtons kinds={KINDS.filter(canLink)} active={search && kind} onPress={toggleSearch} />
              <View style={styles.space} />
              {sendButton}
            </View>
          ) : (
            sendButton
          )}
        </View>
      </View>
      {suggestionsSide === 'below' && suggestions}
    </View>
  );
};

/** Writes a message that may name lessons, tips and people. */
export const DiscussionPostInput = (props: DiscussionPostInputProps) => (
  // What was begun in one place never turns up in another.
  <Composer key={props.draftKey} {...props} />
);

const styles = StyleSheet.create({
  column: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 5,
    paddingStart: 14,
    paddingEnd: 6,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  open: { flexDirection: 'column', alignItems: 'stretch', gap: 4 },
  field: { flex: 1, minHeight: 30, maxHeight: 112, justifyContent: 'center', overflow: 'hidden' },
  text: { paddingVertical: 4, ...Look.type.text, color: Look.color.text },
  measure: { opacity: 0 },
  input: { ...StyleSheet.absoluteFill, padding: 0, textAlignVertical: 'top' },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  space: { flex: 1 },
});
