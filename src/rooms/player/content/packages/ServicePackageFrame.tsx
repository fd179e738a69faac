import { WebFrame } from '@/platform/webFrame/WebFrame';
import type { PackageFrameProps } from './packageTypes';

/** The service runs the package; its page talks to us. */
export const ServicePackageFrame = ({
  scormContent,
  start,
  title,
  userAgent,
  onMessage,
  style,
}: PackageFrameProps) => (
  <WebFrame
    uri={scormContent.launchUrl ?? scormContent.url}
    title={title}
    greeting={JSON.stringify(start)}
    userAgent={userAgent}
    isCourse
    onMessage={onMessage}
    style={style}
  />
);
