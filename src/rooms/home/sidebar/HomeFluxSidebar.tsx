/*
 * Puts the choice of a group above the progression card.
 */
import { hasFeedCommunities } from '@/core/context/configuration/groups';
import { useAppSelector } from '@/core/store/hooks';
import { ProgressionSidebarCard } from './ProgressionSidebarCard';
import { SidebarCard } from './SidebarCard';
import { TimelineGroupChooser } from './TimelineGroupChooser';

/** Beside the feed in large windows. */
export default function HomeFluxSidebar() {
  // Checked outside the card, so that without communities no empty frame is left above the
  // progression.
  const hasGroups = useAppSelector(hasFeedCommunities);
  return (
    <>
      {hasGroups && (
        <SidebarCard>
          <TimelineGroupChooser />
        </SidebarCard>
      )}
      <ProgressionSidebarCard />
    </>
  );
}
