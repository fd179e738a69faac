/*
 * Draws the bar above a track's lessons: a way out at its start, the title in the middle for a
 * newcomer, the search at its end. The text searched for belongs to the parent, which hears of
 * changes through onSearch and hands the value back; the bar itself remembers just whether the
 * search is unfolded. That state counts on narrow screens alone, where the unfolded field takes
 * the place of both the way out and the title. A large screen has the field in view from the
 * start.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { getLaunchHome } from '@/common/navigation/launchHome';
import { CloseButton } from '@/common/page/CloseButton';
import { DrawerMenuButton } from '@/common/page/DrawerMenuButton';
import { HeaderBar } from '@/common/page/HeaderBar';
import { SearchBarInput } from '@/common/page/SearchBarInput';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { finishLmsSession } from '@/core/embedding/finishLmsSession';
import { APP_INTEGRATION_TYPE } from '@/core/model/integrationTypes';
import type { Track } from '@/core/model/records/tracks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { MagnifyingGlassIcon } from '@/design-system/icons/general/MagnifyingGlassIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Shared by the field and the title's insets: the field takes 260 plus a margin of 20 at the end,
 * the title keeps 260 + 40 = 300 free there, so 20 remain between them.
 */
const FIELD_WIDTH = 260;

interface TrackHeaderProps {
  readonly searchValue: string;
  readonly onSearch: (text: string) => void;
  /** A newcomer's first screen: it names its track, and has the menu instead of the cross. */
  readonly introduction?: Track;
}

/** Started inside another page for this one track, there is nothing to close it for. */
const WITHOUT_CLOSE: ReadonlySet<string | undefined> = new Set(['sco-track', 'web-track-locked']);

export const TrackHeader = ({ searchValue, onSearch, introduction }: TrackHeaderProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const isLarge = useAppSelector(isLargeScreen);
  const dispatch = useAppDispatch();
  const integrationType = useAppSelector(getIntegrationType);
  const isHosted = integrationType === APP_INTEGRATION_TYPE.SCO_TRACK;
  const launchHome = useAppSelector(getLaunchHome);
  const navigation = useNavigation();
  // With a launch home and nothing behind it in the navigation, a cross would lead nowhere; once
  // another screen lies underneath, it may show. The integrations in WITHOUT_CLOSE are refused
  // whatever the navigation holds.
  const canClose = !WITHOUT_CLOSE.has(integrationType) && (!launchHome || navigation.canGoBack());
  const [isSearchOpen, setIsSearchOpen] = useState(false);
  const search = t('global-user:search.search');

  const toggleSearch = (): void => {
    // The text is cleared both ways. Folding the field away with a text left in it would keep the
    // lessons filtered, with nothing on a narrow screen to show why.
    setIsSearchOpen(!isSearchOpen);
    onSearch('');
  };
  const renderStart = () => {
    if (isHosted)
      return (
        <RoundedButton
          text={t('global-user:terminate')}
          bgColor={design.mainColor}
          textColor={design.mainColorText}
          btnStyle={styles.finish}
          onPress={() => dispatch(finishLmsSession())}
        />
      );
    // Comes before the look at introduction, so without a way out the menu is left out as well.
    // The empty view keeps what follows off the edge.
    if (!canClose) return <View style={styles.edge} />;
    return introduction ? (
      <DrawerMenuButton design={design} style={styles.side} />
    ) : (
      <CloseButton design={design} accessibilityLabel={t('global-user:closeTrack')} style={styles.side} />
    );
  };
  const renderSearch = () => {
    if (isLarge)
      return (
        <View style={styles.largeField}>
          <SearchInput
            size="medium"
            value={searchValue}
            placeholder={search}
            accessibilityLabel={search}
            onChange={onSearch}
            onClear={() => onSearch('')}
          />
        </View>
      );
    // One button opens and closes the search on a narrow screen, so its icon and its label have to
    // change together.
    const ToggleIcon = isSearchOpen ? XIcon : MagnifyingGlassIcon;
    return (
      <Pressable
        role="button"
        aria-label={isSearchOpen ? t('global-user:close') : search}
        onPress={toggleSearch}
        style={styles.side}
      >
        <ToggleIcon size={22} color={design.mainColor} />
      </Pressable>
    );
  };
  // A search left unfolded when the window grows large is ignored here, and its text goes on in
  // the large field because the parent holds it. A hosted track on a narrow screen gets no search.
  return (
    <HeaderBar>
      {isLarge || !isSearchOpen ? renderStart() : <View style={styles.edge} />}
      {isSearchOpen && !isLarge ? (
        <SearchBarInput
          autoFocus
          value={searchValue}
          onChange={onSearch}
          onSubmit={() => Keyboard.dismiss()}
          style={styles.field}
        />
      ) : (
        introduction && (
          <Heading
            namespace="Vedo"
            level={4}
            numberOfLines={1}
            color={design.mainColor}
            style={[styles.title, isLarge && styles.largeTitle]}
          >
            {introduction.title}
          </Heading>
        )
      )}
      {(isLarge || !isHosted) && renderSearch()}
    </HeaderBar>
  );
};

/**
 * On a narrow screen the title shares the row and takes what its neighbours leave. largeTitle
 * lifts it out of the row with equal insets: a bar 1000 wide leaves it 1000 - 2 × 300 = 400.
 */
const styles = StyleSheet.create({
  side: { width: 56, height: '100%', alignItems: 'center', justifyContent: 'center' },
  edge: { width: 12 },
  finish: { marginStart: 12 },
  title: { flex: 1, textAlign: 'center' },
  field: { flex: 1 },
  largeField: { width: FIELD_WIDTH, marginStart: 'auto', marginEnd: 20 },
  // In the middle of the window, whatever stands beside it.
  largeTitle: { position: 'absolute', start: FIELD_WIDTH + 40, end: FIELD_WIDTH + 40 },
});
