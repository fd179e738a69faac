/*
 * Shows the text that signing out left behind as a strip that can be closed, and renders nothing
 * when there is none. The text is copied into local state on the first render and the shared one
 * is cleared after mounting.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CloseButton } from '@/common/page/CloseButton';
import { getUnsentWorkNotice, setUnsentWorkNotice } from '@/common/session/signingOut';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/** Stands above the sign-in, so that it covers no field, and goes with it. */
export const UnsentWorkNotice = () => {
  const t = useTranslate();
  // The getter is passed uncalled, so React reads it for the first render, before the effect below
  // clears its source. From then on the strip lives on this copy.
  const [text, setText] = useState(getUnsentWorkNotice);
  // It is said once.
  useEffect(() => setUnsentWorkNotice(undefined), []);
  return text ? (
    <View role="status" style={styles.strip}>
      <Text style={styles.text}>{text}</Text>
      <CloseButton accessibilityLabel={t('design-system:close')} onPress={() => setText(undefined)} />
    </View>
  ) : null;
};

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingStart: 24,
    paddingEnd: 8,
    paddingVertical: 4,
    backgroundColor: Look.color.softGold,
  },
  text: { flexShrink: 1, ...Look.type.hint, color: Look.color.text },
});
