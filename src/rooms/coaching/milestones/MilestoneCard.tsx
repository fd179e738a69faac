/*
 * Draws one planned meeting of a coach and a learner as a card, with the actions open to whoever
 * looks at it. The viewer's id, compared with the milestone's coach id, and the milestone being
 * pending or not decide which buttons appear. Editing and evaluating are handed to the parent
 * through callbacks, while reading the feedback opens a dialog from here. Skills, coach and tip
 * are looked up in the store by what the milestone holds. Parts without data are left out rather
 * than drawn empty.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { openUrl } from '@/common/links/openUrl';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getInterfaceLocale } from '@/core/language/localeSelectors';
import type { Milestone } from '@/core/model/records/coaching';
import { getProfileData } from '@/core/model/user/profileSelectors';
import { getUserId } from '@/core/model/user/users';
import { useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Tag } from '@/design-system/earlier/Tag';
import { CalendarIcon } from '@/design-system/icons/general/CalendarIcon';
import { CaretDownIcon } from '@/design-system/icons/general/CaretDownIcon';
import { CaretUpIcon } from '@/design-system/icons/general/CaretUpIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { MapPinIcon } from '@/design-system/icons/general/MapPinIcon';
import { NutIcon } from '@/design-system/icons/general/NutIcon';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { TargetIcon } from '@/design-system/icons/general/TargetIcon';
import { TvlLinkIcon } from '@/design-system/icons/product/TvlLinkIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import dayjs from '@/i18n/dates';
import { useTranslate } from '@/i18n/useTranslate';
import { getCoachingPerson, getTipOfMilestone, isDraft, isPending } from '../coachingSelectors';
import { MilestoneFeedbackModal } from './MilestoneFeedbackModal';
import { ResponseTip } from './ResponseTip';

const GREY = Tokens.color.text.neutral.secondary;

/**
 * The content column takes all the width beside the icon, so long texts wrap there and don't run
 * under the icon.
 */
const Line = ({ Icon, children }: { readonly Icon: IconComponent; readonly children: ReactNode }) => (
  <View style={styles.line}>
    <Icon size={20} color={GREY} />
    <View style={styles.lineContent}>{children}</View>
  </View>
);

/**
 * Takes the fields of the milestone itself as props, which is why the card spreads it. Without any
 * date it draws nothing.
 */
const WhenLine = ({ startDate, endDate }: Milestone) => {
  const locale = useAppSelector(getInterfaceLocale) ?? 'en';
  // A missing date becomes an empty list, which flatMap drops, so this holds none, one or two
  // dates with the start before the end. The locale is set on each date because the formats "L"
  // and "LT" below depend on it.
  const dates = [startDate, endDate].flatMap((date) => (date ? dayjs(date).locale(locale) : []));
  const [first] = dates;
  if (!first) return null;
  // The day shown is that of the first date alone, while the times cover both. In English, a start
  // at 09:00 and an end at 10:30 give "9:00 am - 10:30 am"; a single date gives one time without a
  // dash.
  const times = (startDate ? dates : [first]).map((date) => date.format('LT').toLowerCase());
  return (
    <View style={styles.tags}>
      <Tag size="medium" variant="secondary" color={Look.color.text} Icon={CalendarIcon} iconWeight="regular">
        {first.format('L')}
      </Tag>
      <Tag size="medium" variant="secondary" color={Look.color.text} Icon={ClockIcon} iconWeight="regular">
        {times.join(' - ')}
      </Tag>
    </View>
  );
};

/**
 * Folded at first, as an objective can be long. The state lives in this component, so it is folded
 * again whenever the card is mounted anew.
 */
const Aim = ({ objective }: { readonly objective: string }) => {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;
  return (
    <Line Icon={TargetIcon}>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        hitSlop={12}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.aim}
      >
        <Body type="medium-2">{t('global-user:milestones.objective')}</Body>
        <Caret size={18} color={GREY} />
      </Pressable>
      {isOpen && <Body type="regular-2">{objective}</Body>}
    </Line>
  );
};

/** Whoever planned the meeting may have left out how its address begins. */
const toAddress = (link: string): string => {
  const address = link.trim();
  // "host.example:8443/room" has a port, not a scheme.
  return /^[a-z][a-z\d+-]*:/i.test(address) ? address : `https://${address}`;
};

/**
 * Both callbacks are reachable only for the coach of a pending milestone; onEvaluate also waits
 * for the learner's answer where one is required.
 */
interface MilestoneCardProps {
  readonly milestone: Milestone;
  readonly onEdit: () => void;
  readonly onEvaluate: () => void;
}

/** When, where and what for, and what came of it. */
export const MilestoneCard = ({ milestone, onEdit, onEvaluate }: MilestoneCardProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Decides between the coach's and the learner's view, here and in ResponseTip.
  const isCoach = useAppSelector(getUserId) === milestone._coachId;
  const allSkills = useAppSelector((state) => state.skills.skills);
  // Coaches need not be among the people whom they coach.
  const coach = useAppSelector(
    (state) => getCoachingPerson(state, milestone._coachId) ?? getProfileData(state, milestone._coachId),
  );
  // Undefined as long as there is no tip for this milestone; hasAnswer below relies on that.
  const tip = useAppSelector((state) => getTipOfMilestone(state, milestone));
  const [isFeedbackOpen, setIsFeedbackOpen] = useState(false);
  const { address, link, objective, feedback, isResponseRequired } = milestone;
  // Ids that the store doesn't know are dropped, and a milestone without skillIds counts as having
  // none. With ids a and b of which only a is known, one skill is drawn; with none known the whole
  // line disappears.
  const skills = (milestone.skillIds ?? []).flatMap((id) => allSkills.get(id) ?? []);
  // Guards the pencil as well as the evaluation button, so a milestone that is no longer pending
  // can't be changed from here, not even by its coach.
  const canChange = isCoach && isPending(milestone);
  // A coach can't evaluate before a required answer has been given. With isResponseRequired set,
  // no tip gives false, a tip that is still a draft gives false, and a finished tip gives true.
  // Without the requirement it is true at once.
  const hasAnswer = !isResponseRequired || (tip !== undefined && !isDraft(tip));

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <WhenLine {...milestone} />
        {canChange && (
          <APPIconButtonDWQ
            size="small"
            variant="ghost-default"
            color={mainColor}
            containerStyle={styles.edit}
            Icon={PencilSimpleIcon}
            accessibilityLabel={t('global-user:milestones.actions.edit')}
            onPress={onEdit}
          />
        )}
      </View>
      {address ? (
        <Line Icon={MapPinIcon}>
          <Body type="regular-2">{address}</Body>
        </Line>
      ) : null}
      {link ? (
        <Line Icon={TvlLinkIcon}>
          <Body type="regular-2" role="link" onPress={() => openUrl(toAddress(link))} style={styles.link}>
            {link}
          </Body>
        </Line>
      ) : null}
      {skills.length > 0 && (
        <Line Icon={NutIcon}>
          <View style={styles.tags}>
            {skills.map(({ _id, name }) => (
              <View key={_id} style={styles.skill}>
                <Body type="regular-2">{name}</Body>
              </View>
            ))}
          </View>
        </Line>
      )}
      {objective ? <Aim objective={objective} /> : null}
      {isResponseRequired && <ResponseTip milestone={milestone} isCoach={isCoach} />}
      {feedback && !isPending(milestone) && (
        <APPLabelButtonDWQ
          size="medium"
          variant="ghost-default"
          color={mainColor}
          LeadingIcon={EyeIcon}
          label={t('global-user:milestones.feedback.read')}
          containerStyle={styles.feedback}
          onPress={() => setIsFeedbackOpen(true)}
        />
      )}
      {canChange && hasAnswer && (
        <APPLabelButtonDWQ
          size="medium"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:milestones.evaluate.button')}
          onPress={onEvaluate}
        />
      )}
      {feedback && isFeedbackOpen && (
        <MilestoneFeedbackModal feedback={feedback} coach={coach} onClose={() => setIsFeedbackOpen(false)} />
      )}
    </View>
  );
};

/**
 * The head keeps a height of 32 even when it holds neither dates nor pencil. The tags may shrink
 * and wrap, which leaves room for the pencil beside them; the list of skills uses the same style.
 */
const styles = StyleSheet.create({
  card: {
    gap: Tokens.spacing.md,
    padding: Tokens.spacing.lg,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  head: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tags: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', gap: Tokens.spacing.xs },
  line: { flexDirection: 'row', gap: Tokens.spacing.sm },
  lineContent: { flex: 1, gap: Tokens.spacing.xs },
  link: { color: Look.kind.blue, textDecorationLine: 'underline' },
  skill: {
    paddingHorizontal: Tokens.spacing.sm,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Tokens.radius.sm,
  },
  aim: { flexDirection: 'row', alignItems: 'center', gap: Tokens.spacing.xs },
  // Icons without a frame stand in line with the texts.
  edit: { marginEnd: -Tokens.spacing.sm },
  feedback: { alignSelf: 'flex-start', marginStart: -Tokens.spacing.lg },
});
