/*
 * Offers up to two links, to the terms and to the accessibility statement, in a modal in large
 * windows and in a bottom sheet otherwise. A press on the first puts the terms over the whole
 * window in place of that dialog; a press on the second opens an address and changes nothing here.
 * Closing the terms calls onClose, so it ends the whole component and doesn't lead back to the
 * links.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { WholeWindow } from '@/common/dialogs/WholeWindow';
import { openUrl } from '@/common/links/openUrl';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { palette } from '@/design-system/earlier/palette';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { Cgu } from './Cgu';
import type { MoreInformationProps } from './moreInformationProps';

const LinkRow = ({ label, onPress }: { readonly label: string; readonly onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={styles.row}>
    <Body type="bold-2" style={styles.label}>
      {label}
    </Body>
  </Pressable>
);

/** Who is behind the app: its terms and how accessible it is. */
export default function MoreInformation({
  displayCguLink,
  accessibilityLink,
  backgroundImage,
  mainColor,
  onClose,
}: MoreInformationProps & { readonly onClose: () => void }) {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  // Goes one way: nothing in here sets it back, so the links are seen again only once the parent
  // has mounted this component anew.
  const [areTermsShown, setAreTermsShown] = useState(false);

  // Stands after the hooks, which have to run in the same order at each render, whichever of the
  // views is returned.
  if (areTermsShown)
    return (
      <GlobalPortal>
        {/* Its own level counts in here alone: the list of languages comes above it. */}
        <View style={styles.layer}>
          <WholeWindow onLeave={onClose}>
            <Cgu
              readonly
              cguAreAccepted
              mainColor={mainColor}
              backgroundImage={backgroundImage}
              onCguRefused={onClose}
            />
          </WholeWindow>
        </View>
      </GlobalPortal>
    );

  // Shared by both kinds of dialog. An empty accessibilityLink counts as none, so its row, when
  // there is one, has an address to open.
  const links = (
    <DialogContent style={styles.links}>
      {displayCguLink ? (
        <LinkRow label={t('global-user:cguLink')} onPress={() => setAreTermsShown(true)} />
      ) : null}
      {accessibilityLink ? (
        <LinkRow
          label={t('global-user:login.learnMore.accessibilityDeclarationLabel')}
          onPress={() => openUrl(accessibilityLink)}
        />
      ) : null}
    </DialogContent>
  );
  // Neither dialog gets a changing visibility from here: it's for the parent to take this
  // component away when onClose is called.
  return isLarge ? (
    <AppModal isVisible onClose={onClose}>
      {links}
    </AppModal>
  ) : (
    <AppBottomSheet enableDynamicSizing onClose={onClose}>
      {links}
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 0 },
  links: { padding: 24, gap: 4 },
  row: { minHeight: 48, justifyContent: 'center' },
  label: { textDecorationLine: 'underline', color: palette.darkBlue500 },
});
