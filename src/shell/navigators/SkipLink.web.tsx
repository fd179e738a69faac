/*
 * Lets keyboard users jump over the header of the current page. A press looks up the content in
 * the DOM and moves the focus there; the link itself only slides into view while it has the focus.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, type ViewInstance } from 'react-native';
import { focusView } from '@/design-system/accessibility/screenReader';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * With this option an element under visibility: hidden counts as unseen too, not just one that is
 * not laid out.
 */
const isSeen = (element: Element): boolean => element.checkVisibility({ visibilityProperty: true });

/** What follows the header of the screen on top. */
const focusContent = (): void => {
  // Several screens can have a header in the document, so the last visible one is taken. If there
  // is none, or nothing follows it, the main region serves instead.
  const header = [...document.querySelectorAll('[data-page-header]')].findLast(isSeen);
  const content = header?.nextElementSibling ?? document.querySelector('[role=main]');
  if (!content) return;
  (content as HTMLElement).style.outline = 'none';
  focusView(content as unknown as ViewInstance);
};

/** The first stop of the Tab key. Only who comes by keyboard sees it. */
export const SkipLink = () => {
  const t = useTranslate();
  const [isFocused, setIsFocused] = useState(false);
  return (
    <Pressable
      role="link"
      onPress={focusContent}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[styles.link, !isFocused && styles.away]}
    >
      <Text style={styles.text}>{t('global-user:accessibility.button.skipToContent')}</Text>
    </Pressable>
  );
};

/**
 * Unfocused, the link is moved out of sight instead of being hidden, because a hidden element
 * could not receive the Tab key.
 */
const styles = StyleSheet.create({
  link: {
    position: 'absolute',
    top: 6,
    start: 6,
    zIndex: 10,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
  away: { top: -100 },
  text: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
});
