/*
 * Lets the user write a message with links to lessons, tips and people, and hands it over as
 * markup. The draft holds the text and the linked contents; the cursor is kept beside it, because
 * text and cursor together decide whether a link is being searched. While one is, suggestions
 * open, and choosing one puts the link into the text and the draft. The buttons start, switch or
 * close such a search by writing markers into the text, just as typing would. Sending turns the
 * draft into markup first and empties it afterwards.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { canUserPostAnyTipsGlobally } from '@/config/socialLearning';
import { getMainColor, getMainColorText } from '@/design-system/design/designSelectors';
import { ArrowUpIcon } from '@/design-system/icons/general/ArrowUpIcon';
import { AtIcon } from '@/design-system/icons/general/AtIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { withoutOutline } from '@/design-system/inputs/fieldStyles';
import { useTranslate } from '@/i18n/useTranslate';
import { ProfilePictureButton } from '@/profile/avatar/ProfilePictureButton';
import { useAppSelector } from '@/store/hooks';
import type { PeopleSearch } from '../peopleSearch';
import { LinkSuggestions } from './LinkSuggestions';
import { findLinkSearch, insertLink, type LinkedContent, type LinkKind, MARKERS, toMarkup } from './links';
import { useDraft } from './useDraft';

export interface DiscussionPostInputProps {
  /** Names what is written, so that it is found again: one for each place and each discussion answered. */
  readonly draftKey: string;
  /** The message with its links, never blank. */
  readonly onSend: (text: string) => void;
  /**
   * Without it, a general text is shown.
   */
  readonly placeholder?: string;
  readonly autoFocus?: boolean;
  /** Absent: nobody can be mentioned. */
  readonly searchPeople?: PeopleSearch;
  /**
   * Covers lessons and tips only. Mentioning people depends on searchPeople alone.
   */
  readonly canLinkContent?: boolean;
  /** Where the suggestions open. */
  readonly suggestionsSide?: 'above' | 'below';
}

/**
 * The buttons stand in this order, less those whose kind cannot be linked.
 */
const LINK_BUTTONS: readonly {
  readonly kind: LinkKind;
  readonly Icon: IconComponent;
  readonly label: string;
}[] = [
  { kind: 'lesson', Icon: TvlCapsuleIcon, label: 'global-user:chat.linkContent.capsule.tabTitle' },
  { kind: 'tips', Icon: TvlTipsIcon, label: 'global-user:chat.linkContent.tips.tabTitle' },
  { kind: 'user', Icon: AtIcon, label: 'global-user:chat.linkContent.userMention.listHeader' },
];

/** Writes a message that may name lessons, tips and people. */
export const DiscussionPostInput = ({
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
  const mainColorText = useAppSelector(getMainColorText);
  const profile = useAppSelector(({ userProfile }) => userProfile);
  const canPostTips = useAppSelector(canUserPostAnyTipsGlobally);
  const field = useRef<TextInput>(null);
  const { draft, setDraft, clearDraft } = useDraft(draftKey);
  const { text, linked } = draft;
  const [isOpen, setIsOpen] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  // Where the next link search looks. It starts at the end, so a draft that was found again can be
  // continued.
  const [cursor, setCursor] = useState(text.length);
  // Set only to push the field's cursor somewhere. While it is undefined the field moves its
  // cursor by itself.
  const [forcedCursor, setForcedCursor] = useState<number>();
  // Which of the two content kinds is searched. The text alone does not tell, as any marker other
  // than @ leads here.
  const [contentKind, setContentKind] = useState<'lesson' | 'tips'>('lesson');
  // The start of the search that was closed by its button. Another search starts elsewhere and so
  // is not held back.
  const [dismissed, setDismissed] = useState<number>();

  // People need a search to be found with; tips need the right to post tips on top of
  // canLinkContent.
  const canLink = (kind: LinkKind): boolean => {
    if (kind === 'user') return Boolean(searchPeople);
    return canLinkContent && (kind === 'lesson' || canPostTips);
  };
  // Worked out anew at each render from text and cursor, so there is no separate search state that
  // could disagree with the text.
  const search = findLinkSearch(text, cursor, linked);
  const kind = search?.marker === '@' ? 'user' : contentKind;
  const isSearching = search && search.start !== dismissed && canLink(kind);

  // Every change of the text by typing or by a link button passes here. It also forgets the
  // dismissal, so typing on opens closed suggestions again.
  const write = (typed: string, at: number): void => {
    setDraft({ text: typed, linked });
    setCursor(at);
    setDismissed(undefined);
  };
  // Pressing a button may take the focus from the field, so it is given back along with the
  // cursor.
  const moveCursor = (at: number): void => {
    setForcedCursor(at);
    field.current?.focus();
  };

  // Three cases: the button of the running search closes it, without a search a marker is written
  // at the cursor, and during another search the kind is switched.
  const pressLink = (pressed: LinkKind): void => {
    if (isSearching && kind === pressed) {
      setDismissed(search.start);
      field.current?.focus();
      return;
    }
    if (pressed !== 'user') setContentKind(pressed);
    const marker = MARKERS[pressed];
    if (!search) {
      const before = text.slice(0, cursor);
      // A marker is kept apart from the word before it. With "Hi" and the cursor at 2, the gap is
      // one space, the marker follows it and the cursor lands at 2 + 1 + 1 = 4. At the start of
      // the text or after white space there is no gap. The sum relies on markers of one character.
      const gap = before && !/\s$/.test(before) ? ' ' : '';
      write(`${before}${gap}${marker}${text.slice(cursor)}`, cursor + gap.length + 1);
      moveCursor(cursor + gap.length + 1);
      return;
    }
    // Only the marker is exchanged and what was searched stays. The length does not change, so the
    // cursor remains right.
    if (search.marker !== marker)
      write(text.slice(0, search.start) + marker + text.slice(search.start + 1), cursor);
    setDismissed(undefined);
    moveCursor(cursor);
  };

  // An earlier entry with the same id is dropped before the link is added, so linking something
  // twice leaves one entry for it.
  const select = (link: LinkedContent): void => {
    if (!search) return;
    const inserted = insertLink(text, search, link);
    setDraft({ text: inserted.text, linked: [...linked.filter(({ id }) => id !== link.id), link] });
    setCursor(inserted.cursor);
    moveCursor(inserted.cursor);
  };

  const canSend = text.trim() !== '';
  // The markup is made before the draft is cleared, as it needs both text and links. The cursor
  // goes to 0 because a longer position would lie outside the empty text.
  const send = (): void => {
    onSend(toMarkup(text, linked));
    clearDraft();
    setCursor(0);
    setIsOpen(false);
    field.current?.blur();
  };

  // Lessons and tips share a key, so switching between them keeps the list mounted. Changing to
  // people starts a fresh one.
  const suggestions: ReactNode = isSearching && (
    <LinkSuggestions
      key={kind === 'user' ? 'people' : 'contents'}
      kind={kind}
      searchText={search.text}
      onSelect={select}
      onKindChange={(chosen) => pressLink(chosen)}
      canLinkTips={canPostTips}
      searchPeople={searchPeople}
    />
  );
  // Leaving the field does not fold the box: isOpen is cleared only by sending, and written text
  // keeps the box open as well.
  const isExpanded = isOpen || canSend;
  const sendButton = (
    <Pressable
      role="button"
      aria-label={t('global-user:comment.sendMessage')}
      aria-disabled={!canSend}
      disabled={!canSend}
      onPress={send}
      hitSlop={6}
      style={({ pressed }) => [
        styles.send,
        { backgroundColor: canSend ? mainColor : '#dde1e5' },
        pressed && styles.pressed,
      ]}
    >
      <ArrowUpIcon size={18} color={canSend ? mainColorText : '#6a677c'} />
    </Pressable>
  );
  // The send button sits beside the field while the box is folded and at the end of the link
  // buttons once it is open. The hidden text ends in a character without width, so an empty last
  // line still counts towards the height.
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
              ref={field}
              multiline
              value={text}
              autoFocus={autoFocus}
              placeholder={placeholder ?? t('global-user:chat.commentInputPlaceholders.generic')}
              placeholderTextColor="#6a677c"
              accessibilityLabel={t('global-user:chat.commentInputAccessibility.label')}
              accessibilityHint={t('global-user:chat.commentInputAccessibility.hint')}
              selection={forcedCursor === undefined ? undefined : { start: forcedCursor, end: forcedCursor }}
              onFocus={() => {
                setIsOpen(true);
                setIsFocused(true);
              }}
              onBlur={() => setIsFocused(false)}
              onChangeText={(typed) => {
                setForcedCursor(undefined);
                // The cursor moves by as much as the text grew or shrank: at 5 in "hello", typing
                // "!" gives 5 + 6 - 5 = 6. Clearing five characters with the cursor at 1 would
                // give -4, hence the lower limit of 0.
                write(typed, Math.max(0, cursor + typed.length - text.length));
              }}
              onSelectionChange={({ nativeEvent: { selection } }) => {
                // The field has reported a position of its own, so the forced one is let go;
                // otherwise it would hold the cursor in place.
                setForcedCursor(undefined);
                setCursor(selection.end);
              }}
              style={[styles.text, styles.input, withoutOutline]}
            />
          </View>
          {isExpanded ? (
            <View style={styles.actions}>
              {LINK_BUTTONS.filter((button) => canLink(button.kind)).map(({ kind: offered, Icon, label }) => {
                // Marks the button whose search is running; pressing it then closes the
                // suggestions.
                const isOn = isSearching && kind === offered;
                return (
                  <Pressable
                    key={offered}
                    role="button"
                    aria-label={t(label)}
                    aria-pressed={Boolean(isOn)}
                    onPress={() => pressLink(offered)}
                    hitSlop={4}
                    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
                  >
                    <Icon size={20} color={isOn ? mainColor : '#535068'} />
                  </Pressable>
                );
              })}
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

/**
 * The hidden text and the input share one text style, so both wrap alike and the input, laid over
 * it, gets the right height. One line needs 22 + 2 × 4 = 30, the minimum; growth ends at 112.
 */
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
    borderColor: '#c9d0d6',
    borderRadius: 20,
    backgroundColor: 'white',
  },
  open: { flexDirection: 'column', alignItems: 'stretch', gap: 4 },
  field: { flex: 1, minHeight: 30, maxHeight: 112, justifyContent: 'center', overflow: 'hidden' },
  text: { paddingVertical: 4, fontSize: 16, lineHeight: 22, color: '#272241' },
  measure: { opacity: 0 },
  input: { ...StyleSheet.absoluteFill, padding: 0, textAlignVertical: 'top' },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  link: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  space: { flex: 1 },
  send: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  pressed: { opacity: 0.6 },
});
