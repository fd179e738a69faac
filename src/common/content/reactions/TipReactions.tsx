/*
 * Loads the reactions to one tip and shows them in ReactionsPanel, with a tab for the total and
 * one for each kind that occurs. Two requests start when it opens: the list, which drives what is
 * shown here, and the tip's metrics, whose answer this component doesn't read. An empty or failed
 * list ends in a toast and onClose, so the spinner gives way only when there is something to list.
 * The chosen tab is local state and filters the loaded list without another request.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { fetchTipMetrics } from '@/core/learner-api/tips/metrics';
import { fetchUsersReactions, type Reaction } from '@/core/learner-api/tips/requests';
import type { Tip } from '@/core/model/records/tips';
import { getUserDisplayName } from '@/core/model/user/names';
import { getRightProfileId } from '@/core/model/user/profileSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast, defaultInfoToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useTranslate } from '@/i18n/useTranslate';
import { ReactionsPanel } from './ReactionsPanel';
import { REACTION_LOOKS } from './reactionLooks';

interface TipReactionsProps {
  readonly tip: Tip;
  readonly onClose: () => void;
}

/**
 * The spelling is shared with the reaction types, the keys of the looks and the translation keys,
 * which add an s ('usefulls'). Changing it here alone would break the filter and the labels.
 */
type Kind = 'like' | 'usefull';

/** Those who liked a tip or found it useful, fetched each time that it opens. */
export const TipReactions = ({ tip, onClose }: TipReactionsProps) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const { _id: tipId = '', cid: tipCid } = tip;
  const creatorId = useAppSelector((state) => getRightProfileId(state, tip._creatorId));
  // Stays undefined until a list with at least one reaction arrives; the panel's loading state is
  // read from that.
  const [reactions, setReactions] = useState<readonly Reaction[]>();
  // Undefined stands for the first tab, which shows all kinds.
  const [shownKind, setShownKind] = useState<Kind>();

  // As an effect event it sees the latest onClose and translations without being a dependency of
  // the effect. A parent that passes a new onClose on each render therefore doesn't restart the
  // request.
  const finish = useEffectEvent((found: readonly Reaction[] | null | undefined) => {
    if (found?.length) {
      setReactions(found);
      return;
    }
    defaultInfoToast({ text: t('global-user:tips.noReactions') });
    onClose();
  });
  const giveUp = useEffectEvent(() => {
    defaultErrorToast();
    onClose();
  });

  // The cleanup drops the subscription when the tip changes or the component goes, so a late
  // answer can neither show a toast nor call onClose for something already closed.
  useEffect(() => {
    const fetching = dispatch(fetchUsersReactions({ tipId })).subscribe({
      next: ({ body }) => finish(body),
      error: () => giveUp(),
    });
    return () => fetching.unsubscribe();
  }, [dispatch, tipId]);

  // The card beside the list counts the same reactions.
  useEffect(() => {
    // A failure here is swallowed on purpose: the list doesn't depend on it, and without a handler
    // it would surface as an unhandled error.
    const fetching = dispatch(fetchTipMetrics({ tipCid, creatorId })).subscribe({ error: () => undefined });
    return () => fetching.unsubscribe();
  }, [dispatch, tipCid, creatorId]);

  const all = reactions ?? [];
  const nbLikes = all.filter(({ type }) => type === 'like').length;
  const counts: readonly (readonly [Kind, number])[] = [
    ['usefull', all.length - nbLikes],
    ['like', nbLikes],
  ];
  // The kind with more reactions comes first, and on a tie 'usefull' does. With 3 likes among 5
  // reactions, counts holds 2 and 3 and is turned round. The copy is needed because reverse works
  // in place.
  const tabs = nbLikes > all.length - nbLikes ? [...counts].reverse() : counts;
  // Called without a kind for the total: undefined then equals shownKind while no kind is chosen,
  // so one test serves all tabs.
  const getTabStyle = (kind?: Kind) => [styles.tab, kind === shownKind && { borderBottomColor: mainColor }];
  return (
    <ReactionsPanel
      isLoading={!reactions}
      usersReactions={all
        .filter(({ type }) => !shownKind || type === shownKind)
        .map(({ type, user, _userId }) => ({
          userId: _userId ?? user?._id ?? '',
          label: getUserDisplayName(user),
          type,
          user,
        }))}
      header={
        <View role="tablist" style={styles.tabs}>
          <Pressable
            role="tab"
            aria-selected={!shownKind}
            onPress={() => setShownKind(undefined)}
            style={getTabStyle()}
          >
            <Text style={styles.title}>
              {t('global-user:tips.headerReactions.title', { nbOfReactions: all.length })}
            </Text>
          </Pressable>
          {tabs.map(([kind, count]) => {
            const look = REACTION_LOOKS[kind];
            // A kind that nobody chose gets no tab. The ternary ends in null, so a count of 0
            // isn't itself handed to the view as a child.
            return count && look ? (
              <Pressable
                key={kind}
                role="tab"
                aria-label={`${t(`global-user:tips.moods.types.${kind}s`)} ${count}`}
                aria-selected={shownKind === kind}
                onPress={() => setShownKind(kind)}
                style={getTabStyle(kind)}
              >
                <View style={[styles.mark, { backgroundColor: look.color }]}>
                  <look.Icon size={14} color="white" weight="fill" />
                </View>
                <Text style={styles.title}>{formatNumberWithUnits({ num: count })}</Text>
              </Pressable>
            ) : null;
          })}
        </View>
      }
      onClose={onClose}
    />
  );
};

/**
 * The transparent border holds the place of the coloured one, so choosing a tab doesn't shift its
 * content.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: 16 },
  tab: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
  },
  title: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
});
