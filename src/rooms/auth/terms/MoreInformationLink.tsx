import { type ComponentType, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import type { MoreInformationProps } from './moreInformationProps';

type Sheet = ComponentType<MoreInformationProps & { readonly onClose: () => void }>;

/** Most people never open what is behind it: it is fetched when they do. */
export const MoreInformationLink = (props: MoreInformationProps) => {
  const t = useTranslate();
  const [OpenSheet, setOpenSheet] = useState<Sheet>();

  const open = async (): Promise<void> => {
    try {
      const { default: MoreInformation } = await import('./MoreInformation');
      setOpenSheet(() => MoreInformation);
    } catch {
      defaultErrorToast();
    }
  };

  return (
    <>
      <Pressable role="button" onPress={() => open()} style={styles.touchArea}>
        <Body type="regular-3" style={styles.text}>
          {t('global-user:login.learnMore.title')}
        </Body>
      </Pressable>
      {OpenSheet && <OpenSheet {...props} onClose={() => setOpenSheet(undefined)} />}
    </>
  );
};

const styles = StyleSheet.create({
  touchArea: { minHeight: 44, justifyContent: 'center' },
  text: { textDecorationLine: 'underline', color: palette.darkBlue500 },
});
