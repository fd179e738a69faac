/*
 * Draws a bar with a close button, a heading of one line and a button to confirm. It decides
 * nothing itself: presses go to the parent's callbacks, and the parent says whether confirming is
 * possible. Closing stays possible either way.
 */
import { StyleSheet, Text, View } from 'react-native';
import * as Animatable from '@/common/page/animatable';
import { HeaderBar } from '@/common/page/HeaderBar';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface EditorHeaderProps {
  readonly title?: string;
  readonly onClose: () => void;
  readonly onValidate: () => void;
  readonly disableValidate?: boolean;
  /** On white; else on the dark of a film. */
  readonly lightMode?: boolean;
}

/** Away without a change, or on with it. */
export const EditorHeader = ({
  title,
  onClose,
  onValidate,
  disableValidate = false,
  lightMode = false,
}: EditorHeaderProps) => {
  const t = useTranslate();
  // Shared by the close icon and the title. The same text color is the ink in light mode and the
  // background in dark mode, where the ink turns white.
  const color = lightMode ? Look.color.text : 'white';
  // The key changes with disableValidate, so React mounts the confirm button anew and the bounce
  // plays just when confirming becomes possible. With a constant key the view would stay mounted.
  return (
    <HeaderBar style={[styles.bar, !lightMode && styles.dark]}>
      <APPIconButtonDWQ
        variant="ghost-default"
        size="medium"
        color={color}
        Icon={XIcon}
        accessibilityLabel={t('global-user:close')}
        onPress={onClose}
      />
      <View style={styles.title}>
        <Text role="heading" numberOfLines={1} style={[styles.text, { color }]}>
          {title}
        </Text>
      </View>
      <Animatable.View key={String(disableValidate)} animation={disableValidate ? undefined : 'bouncy'}>
        <APPIconButtonDWQ
          variant="primary-success"
          size="medium"
          Icon={CheckIcon}
          accessibilityLabel={t('global-user:validate')}
          isDisabled={disableValidate}
          onPress={onValidate}
        />
      </Animatable.View>
    </HeaderBar>
  );
};

/**
 * The title takes the free width, which keeps the confirm button at the far end even without a
 * title.
 */
const styles = StyleSheet.create({
  bar: { paddingHorizontal: 8 },
  dark: { backgroundColor: Look.color.text },
  title: { flex: 1, paddingHorizontal: 8 },
  text: { ...Look.type.title, fontWeight: '600' },
});
