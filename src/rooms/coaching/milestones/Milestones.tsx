/*
 * Shows the milestones of one pair as a list in two sections, with a form or an evaluation laid
 * over it on demand. The records come from the store through a selector, and the requests are
 * handed to useRefreshes, whose state decides between a loader, a failure message and the list. A
 * single panel state says what lies over the list: the buttons and cards set it, and the panels
 * clear it through closePanel. All hooks run before the early return, so their order stays the
 * same in each render.
 */
import { useState } from 'react';
import { SectionList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { LoadFailure } from '@/common/page/messages/LoadFailure';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { useRefreshes } from '@/common/page/useRefreshes';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fetchOwnTips } from '@/core/learner-api/tips/requests';
import type { Milestone } from '@/core/model/records/coaching';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { PlusIcon } from '@/design-system/icons/general/PlusIcon';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { getMilestonesOfPair, isPending, isUserCoachOf, type Pair } from '../coachingSelectors';
import { fetchUserMilestones } from '../milestoneRequests';
import { MilestoneCard } from './MilestoneCard';
import { MilestoneEvaluation } from './MilestoneEvaluation';
import { MilestoneForm } from './MilestoneForm';

/** What lies over the list: the form, for a new one if it names none, or the evaluation. */
type Panel =
  | { readonly kind: 'form'; readonly milestone?: Milestone }
  | { readonly kind: 'evaluation'; readonly milestone: Milestone };

/** Where less is left beside the title, the button stands below it. */
const TITLE_WIDTH = 120;

/**
 * Compares by kind and id, not by object, so a panel made anew for the same milestone still counts
 * as the same one. The form for milestone a and the evaluation of a differ by kind; two forms for
 * a new milestone are equal, as neither has an id. Two closed states are equal as well.
 */
const isSamePanel = (one: Panel | undefined, other: Panel | undefined): boolean =>
  one?.kind === other?.kind && one?.milestone?._id === other?.milestone?._id;

/** The meetings of a coach with a learner. Give it a key for each pair. */
export const Milestones = ({ pair }: { readonly pair: Pair }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Decides two things below: the learner's page also requests the own tips, and the coach's page
  // has the button for a new milestone.
  const isCoach = useAppSelector((state) => isUserCoachOf(state, pair));
  const milestones = useAppSelector((state) => getMilestonesOfPair(state, pair));
  // Undefined while the list lies open. One state for both kinds means that form and evaluation
  // can't be open together. It holds the record as it was when the panel was opened, not the one
  // that a later refresh brings. It would survive a change of pair, which is why each pair needs a
  // key of its own.
  const [panel, setPanel] = useState<Panel>();
  // The reader's text size scales the room that the title asks for: at a scale of 1.5 it is 120 ×
  // 1.5 = 180, so the button moves below the title sooner when the text is large.
  const { fontScale } = useWindowDimensions();

  // Whoever waits for the other one need not leave and come back.
  const { isLoading, hasFailed, isOffline, retry } = useRefreshes(
    'milestones',
    '',
    // The learner's own tips hold the answers.
    () => [fetchUserMilestones(pair), ...(isCoach ? [] : [fetchOwnTips()])],
    // With nothing to show, the page itself says what is wrong.
    milestones.length || panel ? showRequestFailure : undefined,
  );

  // Nobody knows yet that there are none.
  if (!milestones.length && !panel && (isLoading || hasFailed))
    return isLoading ? (
      <ActivityIndicator size="large" color={mainColor} style={styles.loader} />
    ) : (
      <LoadFailure isOffline={isOffline} onRetry={retry} />
    );

  // Both sections exist even when empty, because the header of an empty one carries the message
  // that stands in for its cards. Of three milestones with two pending, ongoing gets two and
  // completed gets one, each in the order that the selector gave.
  const sections = (['ongoing', 'completed'] as const).map((status) => ({
    status,
    data: milestones.filter((milestone) => isPending(milestone) === (status === 'ongoing')),
  }));
  // An answer that comes late closes no other panel that was opened meanwhile.
  const closePanel = (): void => setPanel((current) => (isSamePanel(current, panel) ? undefined : current));
  // The panels are siblings of the list, not a replacement for it, so the list stays mounted
  // beneath them and keeps its scroll position. Both receive the closePanel of the render that
  // showed them, which knows the panel it belongs to.
  return (
    <>
      <SectionList
        sections={sections}
        keyExtractor={({ _id }) => _id}
        stickySectionHeadersEnabled={false}
        contentContainerStyle={styles.list}
        ItemSeparatorComponent={() => <View style={styles.gap} />}
        renderSectionHeader={({ section: { status, data } }) => (
          <View style={styles.section}>
            <View style={styles.head}>
              <View style={[styles.title, { flexBasis: TITLE_WIDTH * fontScale }]}>
                <TitleWithShowMore color={mainColor} title={t(`global-user:milestones.status.${status}`)} />
              </View>
              {isCoach && status === 'ongoing' && (
                <APPLabelButtonDWQ
                  size="medium"
                  variant="primary-default"
                  color={mainColor}
                  LeadingIcon={PlusIcon}
                  label={t('global-user:milestones.create')}
                  onPress={() => setPanel({ kind: 'form' })}
                />
              )}
            </View>
            {!data.length &&
              (status === 'ongoing' ? (
                <ListMessage
                  Icon={FlagCheckeredIcon}
                  title={t('global-user:milestones.emptyContent.ongoing')}
                />
              ) : (
                <Body type="regular-2" color={Tokens.color.text.neutral.secondary} style={styles.empty}>
                  {t('global-user:milestones.emptyContent.completed')}
                </Body>
              ))}
          </View>
        )}
        renderSectionFooter={() => <View style={styles.sectionEnd} />}
        renderItem={({ item: milestone }) => (
          <MilestoneCard
            milestone={milestone}
            onEdit={() => setPanel({ kind: 'form', milestone })}
            onEvaluate={() => setPanel({ kind: 'evaluation', milestone })}
          />
        )}
      />
      {panel?.kind === 'form' && (
        <MilestoneForm pair={pair} milestone={panel.milestone} onClose={closePanel} />
      )}
      {panel?.kind === 'evaluation' && (
        <MilestoneEvaluation pair={pair} milestone={panel.milestone} onClose={closePanel} />
      )}
    </>
  );
};

/**
 * The wrapping in head works together with the flexBasis given to the title: the button drops to a
 * second row once that basis and the button no longer fit side by side. The separator gap stands
 * between cards alone, so section and sectionEnd bring the space before and after them.
 */
const styles = StyleSheet.create({
  loader: { flexGrow: 1, padding: 40 },
  list: { padding: Tokens.spacing.lg, paddingBottom: 40 },
  section: { gap: Tokens.spacing.md, paddingTop: Tokens.spacing.sm, paddingBottom: Tokens.spacing.md },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Tokens.spacing.md },
  title: { flexGrow: 1 },
  gap: { height: Tokens.spacing.md },
  sectionEnd: { height: Tokens.spacing.xl },
  empty: { padding: Tokens.spacing.lg, textAlign: 'center' },
});
