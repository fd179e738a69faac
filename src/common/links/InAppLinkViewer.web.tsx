import { useEffect } from 'react';
import { linkUnPressed } from '@/core/context/linkActions';
import { useAppDispatch } from '@/core/store/hooks';
import { openLink } from '@/platform/links/links';

/** A browser opens what content links to beside the app. */
export const InAppLinkViewer = ({ link }: { readonly link: string }) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    openLink(link).catch(() => {});
    dispatch(linkUnPressed());
  }, [link, dispatch]);
  return null;
};
