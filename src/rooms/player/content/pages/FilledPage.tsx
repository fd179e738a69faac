/*
 * Lays a bar with a title and buttons over content that fills the rest of the page. Whether the
 * page is full screen is kept in the app's store, not here: the button toggles it there, and the
 * icon, the label, the exit key, the way back and the free orientation follow from the value read
 * back. The exit key and the way back are bound to full screen, so that outside it they keep their
 * usual meaning.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useWayBack } from '@/common/navigation/useWayBack';
import { useFreeOrientation } from '@/common/page/useFreeOrientation';
import { disableFullScreen, toggleFullScreen } from '@/core/context/appContextActions';
import { isFullScreenOpen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ACTION_KEYS, useKeyPress } from '@/design-system/hooks/useKeyPress';
import { ArrowSquareOutIcon } from '@/design-system/icons/general/ArrowSquareOutIcon';
import { ArrowsInIcon } from '@/design-system/icons/general/ArrowsInIcon';
import { ArrowsOutIcon } from '@/design-system/icons/general/ArrowsOutIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';
import { openLink } from '@/platform/links/links';

interface FilledPageProps {
  readonly title?: string;
  /** Where the content can be opened outside the app. */
  readonly browserUrl?: string;
  /**
   * Stands below the bar in a column that fills the page. Content has to bring flex: 1 itself to
   * take the room that is left.
   */
  readonly children: ReactNode;
}

interface BarButtonProps {
  readonly Icon: IconComponent;
  readonly label: string;
  readonly onPress: () => void;
}

/**
 * The icon says nothing to a screen reader, so the label is the button's only name.
 */
const BarButton = ({ Icon, label, onPress }: BarButtonProps) => {
  const mainColor = useAppSelector(getMainColor);
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.button}>
      <Icon size={22} color={mainColor} />
    </Pressable>
  );
};

/** A page whose content takes all the room there is, and more on request. */
export const FilledPage = ({ title, browserUrl, children }: FilledPageProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isFull = useAppSelector(isFullScreenOpen);
  // Switches off rather than toggles: a second call, say by key and way back in quick succession,
  // can't bring full screen back.
  const leave = (): void => {
    dispatch(disableFullScreen());
  };
  useKeyPress(ACTION_KEYS.EXIT, leave, { isEnabled: isFull });
  useWayBack(leave, isFull, false);
  useFreeOrientation(isFull);
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Text numberOfLines={2} maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={styles.title}>
          {title}
        </Text>
        {browserUrl && (
          <BarButton
            Icon={ArrowSquareOutIcon}
            label={t('global-user:lesson.externalContent.openInBrowser')}
            onPress={() => {
              // A link that can't be opened leaves the page as it is; the catch keeps the
              // rejection from going unhandled.
              openLink(browserUrl).catch(() => {});
            }}
          />
        )}
        <BarButton
          Icon={isFull ? ArrowsInIcon : ArrowsOutIcon}
          label={t(
            `global-user:accessibility.button.${isFull ? 'videoExitFullscreen' : 'videoEnterFullscreen'}`,
          )}
          onPress={() => dispatch(toggleFullScreen())}
        />
      </View>
      {children}
    </View>
  );
};

/**
 * The bar has a minimum height, not a fixed one, so that a title of two lines in large type can
 * make it grow. The end padding is smaller because a button brings space of its own: an icon of 22
 * in a width of 44 leaves 11 at each side, and 8 + 11 comes to 19, close to the 20 at the start.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingStart: 20, paddingEnd: 8 },
  title: { flex: 1, ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
