/**
 * What the link takes and hands on unchanged to its sheet.
 */
export interface MoreInformationProps {
  readonly displayCguLink?: boolean;
  readonly accessibilityLink?: string;
  readonly backgroundImage?: string;
  readonly mainColor: string;
}
