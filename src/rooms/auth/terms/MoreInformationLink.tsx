/*
 * Draws an underlined link that fetches its sheet of further information when pressed.
 * `useFetchedSheet` holds the loaded component, so the sheet is mounted beside the link until its
 * `onClose` drops it again.
 */
import { Pressable, StyleSheet } from 'react-native';
import { palette } from '@/design-system/earlier/palette';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { useFetchedSheet } from '@/rooms/auth/useFetchedSheet';
import type { MoreInformationProps } from './moreInformationProps';

export const MoreInformationLink = (props: MoreInformationProps) => {
  const t = useTranslate();
  // The import stands inside the callback, so it starts on a press and not on drawing the link; a
  // failed fetch ends in a toast.
  const { Sheet, open, close } = useFetchedSheet(() => import('./MoreInformation'));
  return (
    <>
      <Pressable role="button" onPress={() => open()} style={styles.touchArea}>
        <Body type="regular-3" style={styles.text}>
          {t('global-user:login.learnMore.title')}
        </Body>
      </Pressable>
      {Sheet && <Sheet {...props} onClose={close} />}
    </>
  );
};

const styles = StyleSheet.create({
  touchArea: { minHeight: 44, justifyContent: 'center' },
  text: { textDecorationLine: 'underline', color: palette.darkBlue500 },
});
