/*
 * Holds two bars that stand in for each other: one names the type shown and leads into selecting,
 * the other counts what is selected and leads out again. Neither keeps state; both report presses
 * through their props and take only the design from the store. They share their styles, with a
 * slot of the same width on either side of the title.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { BackButton } from '@/common/page/BackButton';
import { DrawerMenuButton } from '@/common/page/DrawerMenuButton';
import { HeaderBar } from '@/common/page/HeaderBar';
import { getDesign } from '@/core/context/design/designSelectors';
import { headerHeight } from '@/core/context/screenSizes';
import { useAppSelector } from '@/core/store/hooks';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { getOwnTypeKey, type OwnTipType } from './ownTipTypes';

interface OwnTipsHeaderProps {
  /**
   * Undefined while no type is chosen; getOwnTypeKey takes it as it is and still yields the
   * heading's key.
   */
  readonly type: OwnTipType | undefined;
  readonly onTypePress: () => void;
  /** Absent: there is nothing to select. */
  readonly onEditPress?: () => void;
}

/** Which of one's tips are shown, and the way to select some of them. */
export const OwnTipsHeader = ({ type, onTypePress, onEditPress }: OwnTipsHeaderProps) => {
  const t = useTranslate();
  const navigation = useNavigation();
  // Read whole because DrawerMenuButton wants all of it; the other parts need the main colour
  // alone.
  const design = useAppSelector(getDesign);
  const { mainColor } = design;
  // The left slot depends on how the page was reached: a drawer route gets the menu, others the
  // way back. When there is no pencil, an empty View keeps the right slot's width, so the heading
  // doesn't shift as drafts come and go.
  return (
    <HeaderBar style={styles.bar}>
      {isDrawerRoute({ routeName: 'TipsEditList', navigation }) ? (
        <DrawerMenuButton design={design} style={styles.side} />
      ) : (
        <BackButton color={mainColor} style={styles.side} />
      )}
      <Pressable
        role="button"
        aria-haspopup="dialog"
        onPress={onTypePress}
        style={({ pressed }) => [styles.type, pressed && styles.pressed]}
      >
        <Text role="heading" numberOfLines={2} style={[styles.title, { color: mainColor }]}>
          {t(getOwnTypeKey(type))}
        </Text>
        <CaretDownIcon size={16} color={mainColor} />
      </Pressable>
      {onEditPress ? (
        <Pressable
          role="button"
          aria-label={t('global-user:modify')}
          onPress={onEditPress}
          style={({ pressed }) => [styles.side, pressed && styles.pressed]}
        >
          <PencilSimpleIcon size={22} color={mainColor} />
        </Pressable>
      ) : (
        <View style={styles.side} />
      )}
    </HeaderBar>
  );
};

interface SelectionHeaderProps {
  /**
   * Can be 0, as selecting may begin with nothing marked.
   */
  readonly count: number;
  readonly onClose: () => void;
}

export const SelectionHeader = ({ count, onClose }: SelectionHeaderProps) => {
  const t = useTranslate();
  const { mainColor } = useAppSelector(getDesign);
  // Below 2 the singular key is used: 0 and 1 read selectedElement, 2 reads selectedElements. The
  // status role lets screen readers announce a new count without moving the focus.
  return (
    <HeaderBar style={styles.bar}>
      <Pressable
        role="button"
        aria-label={t('global-user:close')}
        onPress={onClose}
        style={({ pressed }) => [styles.side, pressed && styles.pressed]}
      >
        <XIcon size={24} color={mainColor} />
      </Pressable>
      <Text role="status" style={[styles.title, { color: mainColor }]}>
        {count} {t(`global-user:${count < 2 ? 'selectedElement' : 'selectedElements'}`)}
      </Text>
      <View style={styles.side} />
    </HeaderBar>
  );
};

/**
 * React Native doesn't shrink items by default; flexShrink makes a long heading give way and not
 * push the side slots out.
 */
const styles = StyleSheet.create({
  // As high as large letters need.
  bar: { height: 'auto', minHeight: headerHeight },
  side: { width: 60, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  type: {
    flexShrink: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
  },
  pressed: { opacity: 0.6 },
  title: { flexShrink: 1, ...Look.type.title, fontWeight: 'bold' },
});
