/*
 * Lays a tip out for a large window: a blurred cover behind, a panel with text and tabs at the
 * side, and one card with the current page. The page index and the choice come from the caller,
 * and tabs and buttons ask for another page through the same callback. Only the current page is
 * mounted, unlike the story on phones, which builds its list of pages at once. A tip without an
 * end panel gets neither side panel nor next button.
 */
import { Image, StyleSheet, View } from 'react-native';
import { DESKTOP_SIDEBAR_WIDTH } from '@/common/page/desktopLayout';
import { PageHeader } from '@/common/page/PageHeader';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getTipCoverImageUrl, getTipQuestion } from '@/core/model/tip/getters';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TipContent } from './TipContent';
import { TipsEndPanel } from './TipsEndPanel';
import { TipsQuizzQuestionPage } from './TipsQuizzQuestionPage';
import { TipsViewPanel } from './TipsViewPanel';
import { getNbrOfPages, hasEndPanel, isLastPageOpen } from './tipPages';
import type { TipLayoutProps } from './viewProps';

/** In a large window the pages of a tip stand beside it. */
export const TipsViewDesktop = ({
  tip,
  tipsActive,
  isPreview,
  pageIndex,
  changePage,
  onClose,
  chosen,
  onChoose,
  onValidateAnswer,
  onVideoEnd,
  onVideoPlay,
}: TipLayoutProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const cover = getTipCoverImageUrl(tip, 'site');
  const question = getTipQuestion(tip);
  // Only widens the card, from at most 640 to 800.
  const isQuestionTip = tip.tipsType === 'question';
  // Side panel and next button depend on the same test, so a tip of one page offers no way to a
  // second.
  const hasPages = hasEndPanel(tip);

  // Index 0 is the content and index 1 the question if there is one; whatever remains is the end.
  // TipsViewPanel lists its tabs in this same order, so the two must change together.
  const drawPage = () => {
    // The content is visible whenever it is mounted, hence the constant flag. A film comes without
    // its text here, because the side panel shows it. Next asks for index 1, which is the question
    // or, without one, the end.
    if (pageIndex === 0)
      return (
        <>
          <View style={styles.content}>
            <TipContent
              tip={tip}
              isPreview={isPreview}
              isVisible
              isTextApart
              onVideoEnd={onVideoEnd}
              onVideoPlay={onVideoPlay}
            />
          </View>
          {hasPages && (
            <View style={styles.bar}>
              <APPLabelButtonDWQ
                size="large"
                variant="primary-default"
                color={mainColor}
                label={t('global-user:next')}
                onPress={() => changePage(1)}
                containerStyle={styles.button}
              />
            </View>
          )}
        </>
      );
    // Without a question index 1 falls through to the end panel, so a tip of two pages needs no
    // case of its own.
    if (question && pageIndex === 1)
      return (
        <TipsQuizzQuestionPage
          question={question}
          tipsActive={tipsActive}
          chosen={chosen}
          onChoose={onChoose}
          onValidateAnswer={onValidateAnswer}
          onNext={() => changePage(2)}
        />
      );
    // With three pages the end is index 2, with two it is index 1: in both cases the number of
    // pages less one.
    return (
      <TipsEndPanel
        tip={tip}
        isPreview={isPreview}
        isVisible={pageIndex === getNbrOfPages(tip) - 1}
        onTerminatePress={onClose}
      />
    );
  };
  // The backdrop is hidden from screen readers as mere decoration. It is drawn first, so the panel
  // and the card lie over it, and the shade lies over the picture.
  return (
    <View style={styles.page}>
      <PageHeader invertedColors onBackPress={onClose} />
      <View style={styles.stage}>
        <View aria-hidden style={styles.backdrop}>
          {cover && (
            <Image
              source={{ uri: cover }}
              resizeMode="cover"
              blurRadius={40}
              style={styles.backdropPicture}
            />
          )}
          <View style={[styles.backdrop, styles.shade]} />
        </View>
        {hasPages && (
          <View style={styles.panel}>
            <TipsViewPanel
              tip={tip}
              pageIndex={pageIndex}
              isLastPageOpen={isLastPageOpen(tip, tipsActive)}
              changePage={changePage}
            />
          </View>
        )}
        <View style={[styles.card, isQuestionTip && styles.wideCard]}>{drawPage()}</View>
      </View>
    </View>
  );
};

/**
 * The backdrop picture starts 10% outside and is 120% wide: in a stage of 1000 it runs from -100
 * to 1100, and the backdrop cuts off what sticks out.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  stage: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: 24, paddingHorizontal: 24 },
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: Look.color.line },
  // Larger than the window: a blur fades out at its edges.
  backdropPicture: { position: 'absolute', top: '-10%', left: '-10%', width: '120%', height: '120%' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  panel: { flexShrink: 1, width: DESKTOP_SIDEBAR_WIDTH, maxWidth: 320, paddingVertical: 24 },
  card: { flexShrink: 1, width: '100%', maxWidth: 640, backgroundColor: 'white' },
  wideCard: { maxWidth: 800 },
  content: { flex: 1 },
  bar: { alignItems: 'center', paddingVertical: 12, borderTopWidth: 1, borderTopColor: Look.color.line },
  button: { width: 240 },
});
