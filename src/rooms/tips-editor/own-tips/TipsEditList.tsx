/*
 * Shows the user's tips in sections, filtered by type, and lets drafts be selected for deletion.
 * The selection state switches the page: undefined gives the usual header, all sections and the
 * creation button, while a set, even an empty one, gives the selection header, the drafts alone
 * and the action bar. Tips flow from the store through the type filter into the sections; drafts
 * and selected tips are derived from those on each render, and only their cids are kept in state.
 */
import { useState } from 'react';
import { Platform, SectionList, StyleSheet, Text, View } from 'react-native';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { goToEditTips } from '@/common/navigation/navigationThunks';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { desktopCard } from '@/common/page/desktopLayout';
import { EmptyList } from '@/common/page/messages/EmptyList';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { useRefreshes } from '@/common/page/useRefreshes';
import { isDesktop } from '@/core/context/appContextSelectors';
import { canUserPostTipsType } from '@/core/context/configuration/socialLearning';
import { fetchOwnTips } from '@/core/learner-api/tips/requests';
import { deleteTips } from '@/core/learner-api/tips-writing/deleteTips';
import { getEditTipList } from '@/core/model/tip/editTips';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { OwnTipItem } from './OwnTipItem';
import { OwnTipsHeader, SelectionHeader } from './OwnTipsHeader';
import { filterTipsByType, getOwnTipSections } from './ownTipSections';
import type { OwnTipType } from './ownTipTypes';
import { SelectionActionBar } from './SelectionActionBar';
import { TipsCreationButton } from './TipsCreationButton';
import { TipsTypeFilterSheet } from './TipsTypeFilterSheet';

type Selection = ReadonlySet<string>;

/**
 * Set.delete tells whether the cid was there: {a, b} with b gives {a}, with c it gives {a, b, c}.
 * The copy is needed because React ignores a state update that hands it the same set.
 */
const toggle = (selection: Selection, cid: string): Selection => {
  const next = new Set(selection);
  if (!next.delete(cid)) next.add(cid);
  return next;
};

const NoOwnTips = () => {
  const t = useTranslate();
  const canWrite = useAppSelector((state) => canUserPostTipsType({ state, tipsType: 'information' }));
  // Only the web looks at the right to post: who lacks it there gets the text about mobile.
  const key = Platform.OS === 'web' && !canWrite ? 'createFirstTipsInMobile' : 'createFirstTips';
  // The translation's first line becomes the title and its second the text; further lines are
  // dropped. Without a line break text is undefined, which the optional call passes on.
  const [title = '', text] = t(`global-user:tipsEdit.list.${key}`).split('\n');
  return <ListMessage Icon={TvlTipsIcon} title={title} text={text?.trim()} />;
};

/** What the user wrote, by where it stands. Drafts can be selected and deleted together. */
export default function TipsEditList() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isCard = useAppSelector(isDesktop);
  const [type, setType] = useState<OwnTipType>();
  const [isChoosingType, setIsChoosingType] = useState(false);
  /** Undefined: not selecting. */
  const [selection, setSelection] = useState<Selection>();

  const refreshing = useRefreshes('ownTips', '', () => [fetchOwnTips()]);
  // The filter comes before the sections, so the drafts, and with them "select all", cover the
  // chosen type alone.
  const sections = getOwnTipSections(filterTipsByType(useAppSelector(getEditTipList), type));
  const drafts = sections.find(({ key }) => key === 'draft')?.data ?? [];
  // Counted from the drafts that exist now, not from the set. If the set holds a and b but b is no
  // longer a draft, one tip is selected and one would be deleted.
  const selected = drafts.filter(({ cid }) => selection?.has(cid));

  const deleteSelected = (): void => {
    // Serves as cancel too, and then leaves the selection as it was.
    const close = (): void => {
      dispatch(hidePortal(PORTALS.DELETION_MODAL));
    };
    // Works on the selected tips of the render that opened the dialog, so clearing the selection
    // first doesn't empty the list to delete. Selecting ends before the result is known; a failure
    // shows a toast and doesn't bring the selection back.
    const confirm = (): void => {
      close();
      setSelection(undefined);
      dispatch(deleteTips(selected)).subscribe({ error: () => defaultErrorToast() });
    };
    dispatch(
      showPortal(PORTALS.DELETION_MODAL, {
        text: t('global-user:tipsEdit.list.suppressionModal', { count: selected.length }),
        confirmBtnText: t('global-user:validate'),
        onConfirm: confirm,
        onClose: close,
      }),
    );
  };

  // An empty set is truthy, which is why the pencil can start selecting with nothing marked.
  // "Select all" loses its handler once as many tips are selected as there are drafts.
  return (
    <View style={styles.page}>
      {selection ? (
        <SelectionHeader count={selected.length} onClose={() => setSelection(undefined)} />
      ) : (
        <OwnTipsHeader
          type={type}
          onTypePress={() => setIsChoosingType(true)}
          onEditPress={drafts.length ? () => setSelection(new Set()) : undefined}
        />
      )}
      <DesktopLayout>
        <SectionList
          sections={selection ? sections.filter(({ key }) => key === 'draft') : sections}
          keyExtractor={({ cid }) => cid}
          stickySectionHeadersEnabled={false}
          contentContainerStyle={[styles.content, isCard && desktopCard, isCard && styles.card]}
          ListEmptyComponent={
            selection ? undefined : (
              <EmptyList refreshing={refreshing}>
                <NoOwnTips />
              </EmptyList>
            )
          }
          renderSectionHeader={({ section: { titleKey, color } }) => (
            <View style={styles.stage}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Text role="heading" aria-level={2} style={styles.title}>
                {t(`global-user:tipsEdit.list.${titleKey}`)}
              </Text>
            </View>
          )}
          renderItem={({ item, section: { key } }) => {
            // Outside selecting, the optional call below gives isSelected as undefined and not
            // false, and the row stays a button.
            const { cid } = item;
            // A long press on a draft starts selecting with that draft marked, as a missing
            // selection counts as an empty set. While selecting, a press toggles in the same way.
            const select = (): void => setSelection(toggle(selection ?? new Set(), cid));
            return (
              <OwnTipItem
                tip={item}
                hasCounts={key !== 'draft'}
                isSelected={selection?.has(cid)}
                onPress={selection ? select : () => dispatch(goToEditTips({ tipsCid: cid }))}
                onLongPress={key === 'draft' ? select : undefined}
              />
            );
          }}
        />
        {selection && (
          <SelectionActionBar
            onDelete={selected.length ? deleteSelected : undefined}
            onSelectAll={
              selected.length === drafts.length
                ? undefined
                : () => setSelection(new Set(drafts.map(({ cid }) => cid)))
            }
          />
        )}
      </DesktopLayout>
      {!selection && <TipsCreationButton />}
      {isChoosingType && (
        <TipsTypeFilterSheet type={type} onChoose={setType} onClose={() => setIsChoosingType(false)} />
      )}
    </View>
  );
}

/**
 * On desktop the card style comes later in the list's style array, so its bottom padding of 24
 * replaces the 80. flexGrow lets short content fill the list's height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, paddingBottom: 80, backgroundColor: 'white' },
  card: { paddingBottom: 24 },
  stage: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingTop: 20,
    paddingBottom: 4,
  },
  dot: { width: 8, height: 8, borderRadius: Look.corner.round },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
});
