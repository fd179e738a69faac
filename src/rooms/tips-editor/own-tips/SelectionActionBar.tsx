/*
 * Draws the actions for a selection side by side, each as an icon above its name. Whether a
 * handler is given decides both if the button can be pressed and which colour it has, so the
 * caller enables and disables an action just by passing or leaving out its function.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { ChecksIcon } from '@/design-system/icons/general/ChecksIcon';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface SelectionActionBarProps {
  /** What has no handler can't be done now. */
  readonly onDelete?: () => void;
  readonly onSelectAll?: () => void;
}

export const SelectionActionBar = ({ onDelete, onSelectAll }: SelectionActionBarProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // The key is also the end of the translation key: 'delete' looks up global-user:delete. Renaming
  // one here changes the text that is looked up.
  const actions = [
    { key: 'delete', Icon: TrashIcon, onPress: onDelete },
    { key: 'selectAll', Icon: ChecksIcon, onPress: onSelectAll },
  ];
  return (
    <View style={styles.bar}>
      {actions.map(({ key, Icon, onPress }) => {
        // Follows the same condition as disabled below, so look and behaviour can't drift apart.
        const color = onPress ? mainColor : Look.color.faint;
        return (
          <Pressable
            key={key}
            role="button"
            disabled={!onPress}
            onPress={onPress}
            style={({ pressed }) => [styles.action, pressed && styles.pressed]}
          >
            <Icon size={24} color={color} />
            <Text style={[styles.name, { color }]}>{t(`global-user:${key}`)}</Text>
          </Pressable>
        );
      })}
    </View>
  );
};

/**
 * The least width and height keep the area to press large even under a short name.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
    backgroundColor: 'white',
  },
  action: { minWidth: 120, minHeight: 64, alignItems: 'center', justifyContent: 'center', gap: 4 },
  pressed: { opacity: 0.6 },
  name: { ...Look.type.fact, fontWeight: '600' },
});
