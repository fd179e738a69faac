/*
 * Draws one icon button for each kind of link it is given, in the given order, and marks the one
 * being searched for. It keeps no state: a press only reports the kind, and the caller starts or
 * ends the search.
 */
import { Pressable, StyleSheet } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { AtIcon } from '@/design-system/icons/general/AtIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { LinkKind } from './links';

interface LinkButtonsProps {
  readonly kinds: readonly LinkKind[];
  /** What is being looked for. */
  readonly active?: LinkKind;
  readonly onPress: (kind: LinkKind) => void;
}

/**
 * Looked up by kind, so a new kind of link needs an entry here before it can have a button.
 */
const BUTTONS = {
  lesson: { Icon: TvlCapsuleIcon, label: 'global-user:chat.linkContent.capsule.tabTitle' },
  tips: { Icon: TvlTipsIcon, label: 'global-user:chat.linkContent.tips.tabTitle' },
  user: { Icon: AtIcon, label: 'global-user:chat.linkContent.userMention.listHeader' },
} as const;

/** What a message can name. */
export const LinkButtons = ({ kinds, active, onPress }: LinkButtonsProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Without an active kind the comparison fails for each button, and none is shown as pressed.
  return kinds.map((kind) => {
    const { Icon, label } = BUTTONS[kind];
    return (
      <Pressable
        key={kind}
        role="button"
        aria-label={t(label)}
        aria-pressed={kind === active}
        onPress={() => onPress(kind)}
        hitSlop={4}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Icon size={20} color={kind === active ? mainColor : Look.color.hint} />
      </Pressable>
    );
  });
};

/**
 * With the hitSlop of 4 on each side, 36 becomes a touch area of 44.
 */
const styles = StyleSheet.create({
  button: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
