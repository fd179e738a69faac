import { WebPage } from '@/common/page/WebPage';
import type { PackageFrameProps } from './packageTypes';

/** The service runs the package; its page talks to us. */
export const ServicePackageFrame = ({
  scormContent,
  start,
  title,
  userAgent,
  onMessage,
  onGone,
  style,
}: PackageFrameProps) => (
  <WebPage
    uri={scormContent.launchUrl ?? scormContent.url}
    title={title}
    greeting={JSON.stringify(start)}
    userAgent={userAgent}
    isCourse
    onMessage={onMessage}
    onGone={onGone}
    style={style}
  />
);
