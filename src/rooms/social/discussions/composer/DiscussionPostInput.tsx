/*
 * Lets someone write a message with links and hands it over as markup. The linked-text hook holds
 * the text and the current search; this component decides which kinds may be linked, when sending
 * is allowed and where the suggestions stand. Typing or a link button starts a search, the
 * suggestions return a choice to the hook, and sending reads the markup before the text is
 * cleared. The exported wrapper gives each draft key its own composer, so text, focus and search
 * state start anew when the key changes.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import {
  Keyboard,
  StyleSheet,
  Text,
  TextInput,
  type TextInputInstance,
  View,
  type ViewInstance,
} from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { canUserPostAnyTipsGlobally } from '@/core/context/configuration/socialLearning';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { withoutOutline } from '@/design-system/inputs/fieldStyles';
import { usePressOutside } from '@/design-system/press-outside/pressOutside';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import type { PeopleSearch } from '../peopleSearch';
import { finishWriting } from './finishWriting';
import { LinkButtons } from './LinkButtons';
import { LinkSuggestions } from './LinkSuggestions';
import type { LinkKind } from './links';
import { SendButton } from './SendButton';
import { useLinkedText } from './useLinkedText';
import { useSentAnnouncement } from './useSentAnnouncement';

export interface PostInputHandle {
  readonly focus: () => void;
}

interface DiscussionPostInputProps {
  readonly ref?: Ref<PostInputHandle>;
  /** Names what is written, so that it is found again: one for each place and each discussion answered. */
  readonly draftKey: string;
  /** The message with its links, never blank. */
  readonly onSend: (text: string) => void;
  readonly placeholder?: string;
  readonly autoFocus?: boolean;
  /** Absent: nobody can be mentioned. */
  readonly searchPeople?: PeopleSearch;
  /** Without them "#" and "@" still begin a search. */
  readonly hasLinkButtons?: boolean;
  /** Where the suggestions open. */
  readonly suggestionsSide?: 'above' | 'below';
}

/**
 * The link buttons keep this order; kinds that cannot be linked are filtered out before they are
 * drawn.
 */
const KINDS: readonly LinkKind[] = ['lesson', 'tips', 'user'];
/** Nobody reads more, and every device that opens the discussion has to draw it. */
const MOST_SIGNS = 10_000;

const Composer = ({
  ref,
  draftKey,
  onSend,
  placeholder,
  autoFocus = false,
  searchPeople,
  hasLinkButtons = true,
  suggestionsSide = 'above',
}: DiscussionPostInputProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const profile = useAppSelector(({ userProfile }) => userProfile);
  const canLinkTips = useAppSelector(canUserPostAnyTipsGlobally);
  const announceSent = useSentAnnouncement();
  const field = useRef<TextInputInstance>(null);
  const column = useRef<ViewInstance>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  // People depend on a search being passed in, tips on the configuration, and lessons can be
  // linked in any case. The hook and the buttons both ask here, so they agree on the kinds.
  const canLink = (kind: LinkKind): boolean => {
    if (kind === 'user') return Boolean(searchPeople);
    return kind === 'lesson' || canLinkTips;
  };
  const { text, kind, search, toggleSearch, dismissSearch, selectLink, getMarkup, clear, fieldProps } =
    useLinkedText(draftKey, field, canLink);
  // Without a list of dependencies the handle is made anew after each render. It looks the field
  // up only when called, so a field that is not mounted is simply skipped.
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }));

  // The column holds the suggestions as well as the field, so that choosing a row does not count
  // as a press outside. The last argument limits this to the time of a search.
  usePressOutside([column], dismissSearch, Boolean(search));
  // The keyboard listener is added once, on mounting. Through the effect event it still calls the
  // dismissSearch of the latest render and not the first one.
  const stopSearch = useEffectEvent(() => dismissSearch());
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => stopSearch());
    return () => subscription?.remove();
  }, []);

  const hasText = text.trim() !== '';
  // Counts the text as it stands in the field, not the longer markup. Exactly 10,000 may still be
  // sent; at 10,001 the button is disabled and the count appears.
  const isTooLong = text.length > MOST_SIGNS;
  // Right after a start with a link nobody knows yet whose words these are: they wait in the field.
  const canSend = hasText && !isTooLong && Boolean(profile._id);
  // A draft that is found again opens the box before anyone has focused it. Text of blanks alone
  // does not.
  const isExpanded = isOpen || hasText;
  const send = (): void => {
    // Must come before clear, which empties the text that the markup is made from.
    onSend(getMarkup());
    clear();
    announceSent();
    finishWriting(field.current);
  };

  // Lessons and tips share one key, so changing between these tabs keeps the list mounted along
  // with the number of rows it has reached. Going to people or back mounts it afresh.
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
  // Made once and placed in one of two spots: beside the field while the box is closed, in the row
  // of actions when it is open.
  const sendButton = <SendButton isDisabled={!canSend} onPress={send} />;
  return (
    <View ref={column} style={styles.column}>
      {suggestionsSide === 'above' && suggestions}
      <View style={styles.row}>
        <ProfilePictureButton profile={profile as never} size={32} fallbackToAvatar disableAccessibility />
        <View style={[styles.box, isExpanded && styles.open, isFocused && { borderColor: mainColor }]}>
          <View style={[styles.field, !isExpanded && styles.besideButton]}>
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
                // Nothing sets this back, so the box stays open after losing focus and its buttons
                // do not vanish while one of them is being pressed.
                setIsOpen(true);
                setIsFocused(true);
              }}
              onBlur={() => setIsFocused(false)}
              style={[styles.text, styles.input, withoutOutline]}
            />
          </View>
          {isExpanded ? (
            <View style={styles.actions}>
              {hasLinkButtons && (
                <LinkButtons kinds={KINDS.filter(canLink)} active={search && kind} onPress={toggleSearch} />
              )}
              <View style={styles.space} />
              {isTooLong && (
                <Text role="status" style={styles.tooLong}>
                  {`${text.length}/${MOST_SIGNS}`}
                </Text>
              )}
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

/**
 * The invisible text and the input share the same text style, or their lines would break
 * differently. The text gives the box its height, between 30 and 112, and the input lies over it.
 * The zero-width sign added to the text gives an empty last line its height too.
 */
const styles = StyleSheet.create({
  column: { flexShrink: 1, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 5,
    paddingStart: 14,
    paddingEnd: 6,
    borderWidth: 1,
    borderColor: Tokens.color.border.field,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
  },
  open: { flexDirection: 'column', alignItems: 'stretch', gap: 4 },
  field: { minHeight: 30, maxHeight: 112, justifyContent: 'center', overflow: 'hidden' },
  // Above the buttons it must not: phones leave no room for a column's child that takes what is left.
  besideButton: { flex: 1 },
  text: { paddingVertical: 4, ...Look.type.text, color: Look.color.text },
  measure: { opacity: 0 },
  input: { ...StyleSheet.absoluteFill, padding: 0, textAlignVertical: 'top' },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  space: { flex: 1 },
  tooLong: { ...Look.type.fact, color: Look.color.danger },
});
