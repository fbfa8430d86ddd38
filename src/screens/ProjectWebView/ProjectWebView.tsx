/*
 * Shows the web page of the route's `url` inside the app's own frame; `title` serves both, and
 * `isModal` adds the way to dismiss it.
 */
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { WebPage } from '@/device/webPage/WebPage';
import type { RootScreenProps } from '@/navigation/routes';

/** A page of the maker's website: help, terms, privacy. */
export default function ProjectWebView({ route }: RootScreenProps<'ProjectWebView'>) {
  const { title, url, isModal } = route.params;
  return (
    <ProjectScreenContainer hasSimpleBack title={title} hasDismiss={isModal}>
      <WebPage url={url} title={title} />
    </ProjectScreenContainer>
  );
}
