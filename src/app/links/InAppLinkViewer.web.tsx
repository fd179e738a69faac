import { useEffect } from 'react';
import { linkUnPressed } from '@/app/context/linkActions';
import { openLink } from '@/platform/links/links';
import { useAppDispatch } from '@/store/hooks';

/** A browser opens what content links to beside the app. */
export const InAppLinkViewer = ({ link }: { readonly link: string }) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    openLink(link).catch(() => {});
    dispatch(linkUnPressed());
  }, [link, dispatch]);
  return null;
};
