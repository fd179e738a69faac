/*
 * Shows a text and, below it, a button that passes the page's url to openLink, so the content
 * opens outside the player instead of in a frame.
 */
import { StyleSheet, View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { ArrowSquareOutIcon } from '@/design-system/icons/general/ArrowSquareOutIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { openLink } from '@/platform/links/links';
import { MDRenderNative } from '@/player/rich-text/MDRenderNative';
import { useAppSelector } from '@/store/hooks';
import { PageFrame } from './PageFrame';

interface OpenOutsideProps {
  readonly url: string;
  readonly text?: string;
}

/** For pages that don't let themselves be shown inside another one. */
export const OpenOutside = ({ url, text }: OpenOutsideProps) => {
  const t = useTranslate();
  return (
    <PageFrame>
      <MDRenderNative text={text} fontSize={17} selectable />
      <View style={styles.button}>
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={useAppSelector(getMainColor)}
          LeadingIcon={ArrowSquareOutIcon}
          label={t('global-user:lesson.externalContent.openInBrowser')}
          onPress={() => {
            // Nothing waits for this promise. The empty catch keeps a rejection from surfacing as
            // an unhandled one; the page stays as it is and the button can be pressed again.
            openLink(url).catch(() => {});
          }}
        />
      </View>
    </PageFrame>
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
