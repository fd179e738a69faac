import { WebFrame } from '@/platform/webFrame/WebFrame';
import type { PackageFrameProps } from './packageTypes';

/** The service runs the package; its page talks to us. */
export const PackageFrame = ({ scormContent, tracking, title, onMessage, style }: PackageFrameProps) => (
  <WebFrame
    uri={scormContent.launchUrl ?? scormContent.url}
    title={title}
    greeting={JSON.stringify({ type: 'SCORM_STATE', tracking })}
    onMessage={onMessage}
    style={style}
  />
);
