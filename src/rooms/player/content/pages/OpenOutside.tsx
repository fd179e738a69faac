/*
 * Draws a page whose content opens elsewhere: rich text inside the page frame, then one large
 * button that passes the address on to the platform's link opener.
 */
import { StyleSheet, View } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ArrowSquareOutIcon } from '@/design-system/icons/general/ArrowSquareOutIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { openLink } from '@/platform/links/links';
import { PageFrame } from './PageFrame';

interface OpenOutsideProps {
  /**
   * Used as it comes when the button is pressed, so the caller must have finished it before
   * isWaiting turns false.
   */
  readonly url: string;
  readonly text?: string;
  /** The address is not complete yet. */
  readonly isWaiting?: boolean;
}

/** For pages that don't let themselves be shown inside another one. */
export const OpenOutside = ({ url, text, isWaiting = false }: OpenOutsideProps) => {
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
          isDisabled={isWaiting}
          onPress={() => {
            // A link that fails to open leaves the page as it was; without the empty catch the
            // rejected promise would go unhandled.
            openLink(url).catch(() => {});
          }}
        />
      </View>
    </PageFrame>
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
