import { type ReactNode, useState } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import type { EarlierSize, EarlierVariant } from '@/design-system/earlier/buttonLooks';
import { AppButton } from '@/design-system/earlier/buttons';
import { colors, spacing } from '@/design-system/earlier/tokens';
import { SheetKeyboardContext } from '@/design-system/inputs/SheetKeyboardContext';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { useTranslate } from '@/i18n/useTranslate';
import { SheetFrame } from './SheetFrame';

/** Heights at which a sheet rests, as shares of the screen. */
export const DEFAULT_SNAP_POINTS: readonly string[] = ['80%'];
export const DEFAULT_INDEX = 0;

/** Scrolls inside a sheet. */
export { ScrollView as BottomSheetScrollView };

export interface AppBottomSheetProps {
  readonly children?: ReactNode;
  readonly index?: number;
  readonly snapPoints?: readonly string[];
  readonly enablePanDownToClose?: boolean;
  /** The sheet is as high as its content. */
  readonly enableDynamicSizing?: boolean;
  readonly enableOverDrag?: boolean;
  /** People choose from it quickly: it takes a press at once. */
  readonly isList?: boolean;
  /** "extend" gives the sheet all the room that the keyboard leaves; "interactive" keeps its height. */
  readonly keyboardBehavior?: 'extend' | 'interactive';
  readonly backdropPressBehavior?: 'close' | 'none';
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly onClose?: () => void;
  readonly disableActionButton?: boolean;
  readonly actionButtonText?: string;
  readonly actionButtonVariant?: EarlierVariant;
  readonly actionButtonSize?: EarlierSize;
  readonly actionButtonColor?: string;
  readonly onActionButtonPress?: () => void;
}

/** While someone types, the keyboard takes the lower half: the sheet uses all that is left. */
const WHOLE_SHARE = '95%';
/** A phone held sideways has no more: a part of it would leave a list no room. */
const LOW_WINDOW = 480;

/**
 * Slides up over the screen and stays until it is swiped down, pressed away or taken out by its owner. Draw it to open
 * it, and stop drawing it in `onClose`.
 */
export const AppBottomSheet = ({
  children,
  index = DEFAULT_INDEX,
  snapPoints = DEFAULT_SNAP_POINTS,
  enablePanDownToClose = true,
  enableDynamicSizing = false,
  enableOverDrag = true,
  isList = false,
  keyboardBehavior = 'extend',
  backdropPressBehavior = 'close',
  containerStyle,
  onClose,
  disableActionButton = false,
  actionButtonText,
  actionButtonVariant = 'link',
  actionButtonSize = 'medium',
  actionButtonColor = colors.red.$100,
  onActionButtonPress = onClose,
}: AppBottomSheetProps) => {
  const t = useTranslate();
  const { height } = useWindowDimensions();
  const [isTyping, setIsTyping] = useState(false);
  const isExtended = (isTyping && keyboardBehavior === 'extend') || height < LOW_WINDOW;
  const shares = isExtended ? [WHOLE_SHARE] : snapPoints;
  return (
    <GlobalPortal>
      <SheetFrame
        heights={enableDynamicSizing ? [] : shares.map((share) => (height * Number.parseFloat(share)) / 100)}
        startIndex={isExtended ? 0 : index}
        onClose={onClose}
        closesOnBackdropPress={backdropPressBehavior === 'close'}
        canSwipeAway={enablePanDownToClose}
        canOverDrag={enableOverDrag}
        isList={isList}
      >
        <SheetKeyboardContext.Provider value={setIsTyping}>
          <View style={[styles.content, !enableDynamicSizing && styles.stretched, containerStyle]}>
            {children}
            {!disableActionButton && (
              <View style={styles.action}>
                <AppButton
                  variant={actionButtonVariant}
                  size={actionButtonSize}
                  color={actionButtonColor}
                  onPress={onActionButtonPress}
                >
                  {actionButtonText ?? t('design-system:close')}
                </AppButton>
              </View>
            )}
          </View>
        </SheetKeyboardContext.Provider>
      </SheetFrame>
    </GlobalPortal>
  );
};

const styles = StyleSheet.create({
  content: { width: '100%', flexShrink: 1 },
  stretched: { flex: 1 },
  // At the sheet's foot, however little it holds.
  action: {
    marginHorizontal: spacing.$4,
    marginTop: 'auto',
    paddingTop: spacing.$3,
    marginBottom: spacing.$4,
  },
});
