/*
 * The common layout of the home page's notices: an icon beside the text, with the actions
 * underneath. It holds no state, and callers bring the colours, the words and the buttons. The
 * "status" role lets screen readers announce it without moving the focus.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';

interface NoticeProps {
  readonly Icon: IconComponent;
  /** What is urgent about it. */
  readonly title?: string;
  readonly text: string;
  /**
   * Used for the icon and both texts. Buttons passed as children don't inherit it and need their
   * own.
   */
  readonly color: string | undefined;
  readonly background: string | undefined;
  /** What can be done. */
  readonly children: ReactNode;
}

/** Something that the user has to know before anything else on the page. */
export const Notice = ({ Icon, title, text, color, background, children }: NoticeProps) => (
  <View role="status" style={[styles.notice, { backgroundColor: background }]}>
    <View style={styles.message}>
      <Icon size={28} color={color} />
      <View style={styles.texts}>
        {title ? <Text style={[styles.text, styles.title, { color }]}>{title}</Text> : null}
        <Text style={[styles.text, { color }]}>{text}</Text>
      </View>
    </View>
    <View style={styles.actions}>{children}</View>
  </View>
);

/**
 * The message stops at 520 wide to stay readable, its texts shrink beside the icon instead of
 * overflowing, and the buttons wrap onto a second line when they don't fit.
 */
const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 14, padding: 18 },
  message: { maxWidth: 520, flexDirection: 'row', alignItems: 'center', gap: 14 },
  texts: { flexShrink: 1, gap: 4 },
  text: Look.type.text,
  title: { fontWeight: 'bold' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
});
