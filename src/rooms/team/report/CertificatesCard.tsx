/*
 * Shows one certificate by name, or the number of them with a button that opens the full list. The
 * list is built once as an element and placed in a bottom sheet on small screens or in a modal on
 * large ones. Both are mounted only while the local isOpen flag is set, and both report closing
 * through the same function.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { MedalIcon } from '@/design-system/icons/general/MedalIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { FigureCard } from '../cards/FigureCard';

/**
 * The name doubles as the React key when there is no id, so entries without an id need distinct
 * names.
 */
export interface CertificateName {
  readonly _id?: Id;
  readonly name?: string;
}

/** The certificate that a capsule leads to, or how many there are and their names on demand. */
export const CertificatesCard = ({ certificates }: { readonly certificates: readonly CertificateName[] }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const isLarge = useAppSelector(isLargeScreen);
  const [isOpen, setIsOpen] = useState(false);
  const close = (): void => setIsOpen(false);
  const count = certificates.length;
  // The count goes into each of these texts, so that a translation can vary with the number. The
  // label of the close button lies outside this prefix and calls t directly.
  const text = (key: string): string => t(`global-user:team.managerCapsule.${key}`, { count });

  // Only the large-screen form gets a close button in its head. The bottom sheet is left to its
  // own way of closing, which ends in onClose.
  const names = (
    <DialogContent style={styles.names}>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {text('certificateList')}
        </Text>
        {isLarge && (
          <APPIconButtonDWQ
            size="small"
            variant="ghost-default"
            color={mainColor}
            Icon={XIcon}
            accessibilityLabel={t('global-user:close')}
            onPress={close}
          />
        )}
      </View>
      <Text style={styles.text}>{text('certificateIsPartOfTrack')}</Text>
      {certificates.map(({ _id, name }) => (
        <Text key={_id ?? name} style={styles.name}>
          {name}
        </Text>
      ))}
    </DialogContent>
  );
  // With one certificate the value is its name, or an empty text if it has none, and there is no
  // button. With three, the value is 3 and the button appears. An empty array would show 0, which
  // ContentInfo avoids by not rendering the card then.
  return (
    <View style={styles.row}>
      <FigureCard
        Icon={MedalIcon}
        label={text('shortCertificateIsPartOfTrack')}
        value={count === 1 ? (certificates[0]?.name ?? '') : count}
      />
      {count > 1 && (
        <APPIconButtonDWQ
          size="small"
          variant="secondary-default"
          color={mainColor}
          Icon={EyeIcon}
          weight="fill"
          accessibilityLabel={text('seeAllAssociatedCertificates')}
          onPress={() => setIsOpen(true)}
        />
      )}
      {isOpen && !isLarge && (
        <AppBottomSheet enableDynamicSizing onClose={close}>
          {names}
        </AppBottomSheet>
      )}
      {isOpen && isLarge && (
        <AppModal isVisible onClose={close}>
          {names}
        </AppModal>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  names: { gap: 10, padding: 20 },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.text, color: Look.color.hint },
  name: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
});
