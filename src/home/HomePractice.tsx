/*
 * Shows one outlined button that leads to the memorize page, unless the configuration turns it
 * off.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToMemorize } from '@/app/navigation/navigationThunks';
import { noSprintMemorize } from '@/config/memberConfig';
import { getMainColor } from '@/design-system/design/designSelectors';
import { TvlMemorizeIcon } from '@/design-system/icons/product/TvlMemorizeIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Practice for whoever has a few minutes. */
export const HomePractice = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // The flag is a negative one: true hides the button.
  const isHidden = useAppSelector(noSprintMemorize);
  // Stands after the hooks, which React needs to run in the same order on each render. Returning
  // null drops the row's padding too, so no gap stays behind.
  if (isHidden) return null;
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        onPress={() => dispatch(goToMemorize())}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <TvlMemorizeIcon size={22} color={mainColor} />
        <Text numberOfLines={1} style={[styles.text, { color: mainColor }]}>
          {t('global-user:challenge.memorize')}
        </Text>
      </Pressable>
    </View>
  );
};

/**
 * The label may shrink, so a long translation is cut to one line beside the icon. minHeight keeps
 * the button at 48 or more, whatever the size of its text.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingTop: 16 },
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '#e2e5e9',
    borderRadius: 12,
    backgroundColor: 'white',
  },
  pressed: { backgroundColor: '#f3f4f6' },
  text: { flexShrink: 1, fontSize: 15, fontWeight: '600' },
});
